/*
 * Draws one reward band as a card: a chest at the left, the title and the list of rewards beside
 * it. Lay creates the parts that Show fills, and Show then fits the height to the text, so it can
 * be called again with another band.
 */
using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Online;

/// <summary>What some ranks of the season win: their chest, and what is in it.</summary>
public sealed class PrizeBand : Part
{
    /// <summary>The chests, from the best band on.</summary>
    private static readonly string[] chests = ["items/chest-gold", "items/chest", "items/chest-blue"];

    private const float TextLeft = 196;

    private Image chest = null!;
    private Label title = null!, content = null!;

    protected internal override Vector2 NaturalSize => new(1000, 260);

    /// <summary>
    /// Bands beyond the third share the last chest: index 4 gives Math.Min(4, 2) = 2.
    /// </summary>
    public static string ArtOf(PromotionText band) => chests[Math.Min(band.rewardIdx, chests.Length - 1)];

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        chest = Box.AddBox("Chest").PlaceMiddle(Anchor.Left, 100, 0, 152, 152).AddArt(chests[0]);
        title = Box.AddBox("Title").FillTop(56, Space.InCard, TextLeft, Space.InCard).AddLine("", TypeScale.Text.Bold());
        content = Box.AddBox("Content").Fill(TextLeft, Space.InCard - 4, Space.InCard, Space.InCard + 60).AddWords("", TypeScale.Small with { Rise = TextRise.Top }, Palette.QuietText);
    }

    public PrizeBand Show(PromotionText band)
    {
        chest.ShowIcon(ArtOf(band));
        title.Say(Words.Ready(band.title));
        // Each reward line ends in a line break; the last one would add an empty line to the
        // measured height.
        content.Say(Words.Ready(band.content.TrimEnd()));
        Box.Height = Math.Max(208, 2 * Space.InCard + 60 + content.PreferredHeight(Box.Width - TextLeft - Space.InCard));
        return this;
    }
}
