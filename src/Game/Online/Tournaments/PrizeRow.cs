/*
 * Draws one line of a prize table: a badge, a text and the rewards lined up at the right; Show may
 * be called again, as it clears the old rewards first.
 */
using System.Numerics;
using Game.Kit;
using Game.Config;
using Stage.Ui;

namespace Game.Online;

/// <summary>What one rank, or so many stars, bring: each reward with its number.</summary>
public sealed class PrizeRow : Part
{
    private const float ItemWidth = 150;

    private Image badge = null!;
    private Label text = null!;
    private Box items = null!;

    protected internal override Vector2 NaturalSize => new(752, 124);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        badge = Box.AddBox("Badge").PlaceMiddle(Anchor.Left, 62, 0, 72, 80).AddArt("ranks/5");
        text = Box.AddBox("Text").FillLeft(170, 116).AddLine("", TypeScale.Text.Bold());
        items = Box.AddBox("Items").FillRight(3 * ItemWidth, 12);
    }

    public PrizeRow Show(string art, Words what, IReadOnlyList<QuestReward> rewards)
    {
        badge.ShowIcon(art);
        text.Say(what);
        // The copy keeps the loop steady while children are destroyed.
        foreach (var old in items.Node.Children.ToArray()) old.Destroy();
        for (var i = 0; i < rewards.Count; i++)
        {
            // Counts back from the right edge, so the rewards keep their order and the last one
            // ends at the edge: three of them have their middles at -375, -225 and -75.
            var item = items.AddBox("Item").PlaceMiddle(Anchor.Right, -ItemWidth * (rewards.Count - i - 0.5f), 0, ItemWidth, 96);
            item.AddBox("Art").PlaceMiddle(Anchor.Left, 42, 0, 76, 76).AddArt(rewards[i].GetArt());
            item.AddBox("Count").Fill(84, 0, 0, 0).AddLabel("×" + rewards[i].quantity, TypeScale.Small.Bold());
        }
        return this;
    }
}
