using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The way back, what this page is, and one thing to do with it.</summary>
public sealed class Header : Part
{
    public const float Height = 176;

    private const float DiscSize = 96, DiscX = 88;

    private Label title = null!;

    protected internal override Vector2 NaturalSize => new(1080, Height);

    protected internal override void Lay() => title = Box.AddBox("Title").Fill(160, 0, 160, 0).AddLine("", TypeScale.Title.Centred());

    public Header Show(Words words, Action? back = null)
    {
        title.Say(words);
        if (back != null) AddDisc("Back", "back", Anchor.Left, DiscX, back);
        return this;
    }

    /// <summary>The one round button at the right.</summary>
    public Box Action(string icon, Action clicked, string name = "Action") => AddDisc(name, icon, Anchor.Right, -DiscX, clicked);

    private Box AddDisc(string name, string icon, Vector2 side, float x, Action clicked)
    {
        Box.Node.Find(name)?.Destroy();
        var disc = Box.AddBox(name).PlaceMiddle(side, x, 0, DiscSize, DiscSize);
        disc.AddRoundButton(icon, clicked);
        return disc;
    }
}
