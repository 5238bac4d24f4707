using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A seat in a room of players: somebody with a name and a state, or an empty one that invites.</summary>
public sealed class PlayerPlace : TapPart
{
    private Box empty = null!;
    private Image tick = null!, plus = null!;
    private Label name = null!, state = null!;

    public Portrait Portrait { get; private set; } = null!;

    protected internal override Vector2 NaturalSize => new(232, 300);

    protected internal override void Lay()
    {
        Portrait = Box.AddPart<Portrait>().At(Anchor.Top, 0, -90);
        empty = Box.AddBox("Empty").PlaceMiddle(Anchor.Top, 0, -90, 140, 140);
        empty.AddArt("ui/ring", Palette.QuietText.WithAlpha(0.5f));
        plus = empty.AddBox("Plus").PlaceMiddle(Anchor.Middle, 0, 0, 64, 64).AddArt("icons/plus", Palette.QuietText);
        name = Box.AddBox("Name").FillBottom(46, 70, 8, 8).AddLine("", TypeScale.Small.Centred().Bold());
        state = Box.AddBox("State").FillBottom(44, 24, 8, 8).AddLine("", TypeScale.Small.Centred(), Palette.QuietText);
        tick = Box.AddBox("Ready").PlaceMiddle(Anchor.Top, 54, -140, 52, 52).AddArt("ui/badge-ready");
        TakeTaps();
    }

    /// <param name="player">Nobody when empty.</param>
    /// <param name="doing">What stands below the name; in the place of a name where nobody is.</param>
    public PlayerPlace Show(string? player, string? art = null, bool isReady = false, Words doing = default)
    {
        var isTaken = !string.IsNullOrEmpty(player);
        (Portrait.Node.IsOn, empty.Node.IsOn, tick.Node.IsOn) = (isTaken, !isTaken, isTaken && isReady);
        // Somebody who is on their way needs no invitation.
        plus.Node.IsOn = doing.IsEmpty;
        Portrait.Show(art);
        name.Say(isTaken ? Words.Plain(player) : doing.IsEmpty ? "Kit.Free.Place" : doing);
        state.Say(!isTaken ? "" : isReady ? "Kit.Ready" : doing.IsEmpty ? "Kit.NotReady" : doing);
        state.Colour = isReady ? Palette.Mint : Palette.QuietText;
        return this;
    }
}
