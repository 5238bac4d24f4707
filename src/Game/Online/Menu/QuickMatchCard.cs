/*
 * Draws the quick match card: the player's portrait beside three unknown rivals, a title, a line
 * of help and a row of prizes. Lay builds the fixed pieces and fills the fields, so it must have
 * run before Show puts in the portrait and the prizes. OnPlay adds the button separately, with the
 * action its caller wants. Both return the card for chaining.
 */
using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Online;

/// <summary>Invites to a quick match: who plays against three unknown rivals, and what each place brings.</summary>
public sealed class QuickMatchCard : Part
{
    private const int Seats = 4;
    private const float SeatSize = 172, OwnSize = 208, SeatsY = 196;

    /// <summary>
    /// One picture for each seat; AddPrize reads it by index, so it needs at least as many entries
    /// as Seats.
    /// </summary>
    private static readonly string[] medals = ["ranks/1", "ranks/2", "ranks/3", "ranks/4"];

    private readonly Label[] prizes = new Label[Seats];
    private Portrait own = null!;
    private Box prizeRow = null!;
    private Label text = null!;

    protected internal override Vector2 NaturalSize => new(1000, 760);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card-selected");
        Box.AddBox("Light").PlaceMiddle(Anchor.Top, 0, -SeatsY, 900, 460).AddArt("fx/glow", Palette.Azure.WithAlpha(0.35f)).Blend = Blend.Additive;
        // One fewer than the seats, because the first seat is the player's own.
        for (var i = 0; i < Seats - 1; i++) AddRival(i);
        own = Box.AddPart<Portrait>("Own").Wide(OwnSize).At(Anchor.Top, -290, -SeatsY);
        Box.AddBox("Title").PlaceMiddle(Anchor.Top, 0, -370, 900, 72).AddLine("Battle.Quick", TypeScale.Headline.Centred() with { Size = 60 });
        text = Box.AddBox("Text").PlaceMiddle(Anchor.Top, 0, -440, 880, 56).AddLine("Battle.Quick.Help", TypeScale.Text.Centred(), Palette.Ice);
        // Made before the loop below, as AddPrize puts its chips into this row.
        prizeRow = Box.AddColumns(64, 16, "Prizes").PlaceMiddle(Anchor.Top, 0, -530, 880, 64);
        for (var i = 0; i < Seats; i++) prizes[i] = AddPrize(i);
    }

    /// <param name="notes">What the places bring, the first one first; none at all hides the row.</param>
    public QuickMatchCard Show(string? art, IReadOnlyList<int> notes)
    {
        own.Show(art, isGold: true).WearOwn();
        prizeRow.Node.IsOn = notes.Count > 0;
        // Without prizes the text moves down by 26 into the space they leave.
        text.Box.Position = text.Box.Position with { Y = notes.Count > 0 ? -440 : -466 };
        for (var i = 0; i < Seats; i++)
        {
            // The label sits in the Count box, so the box above it is the whole chip with medal
            // and note; hiding only the label would leave those standing.
            prizes[i].Box.Above!.Node.IsOn = i < notes.Count;
            if (i < notes.Count) prizes[i].Text = $"+{notes[i]}";
        }
        return this;
    }

    /// <summary>
    /// Adds a new button at each call, so call it once per card.
    /// </summary>
    public QuickMatchCard OnPlay(Action play)
    {
        var button = Box.AddPart<ActionButton>("Play").Show("Battle.Quick.Go", ButtonLook.Gold, "swords").OnClick(play);
        button.Box.PlaceMiddle(Anchor.Bottom, 0, 96, 880, KidMode.HeightOf(ActionButton.MainHeight));
        return this;
    }

    private void AddRival(int index)
    {
        // The centres are -64, 126 and 316; with seats 172 wide, that leaves 18 between neighbours
        // and keeps all three to the right of the player.
        var seat = Box.AddBox("Rival").PlaceMiddle(Anchor.Top, -64 + index * 190, -SeatsY, SeatSize, SeatSize);
        seat.AddArt("ui/avatar-mask", Palette.Panel.WithAlpha(0.8f));
        seat.AddBox("Ring").Fill().AddArt("ui/avatar-frame");
        seat.AddBox("Who").PlaceMiddle(Anchor.Middle, 0, 0, 84, 84).AddArt("icons/help", Palette.Lilac);
    }

    private Label AddPrize(int index)
    {
        var chip = prizeRow.AddBox("Prize" + (index + 1));
        chip.AddArt("ui/chip");
        chip.AddBox("Medal").PlaceMiddle(Anchor.Left, 40, 0, 52, 52).AddArt(medals[index]);
        chip.AddBox("Note").PlaceMiddle(Anchor.Right, -44, 0, 40, 40).AddArt("icons/music", Palette.Aqua);
        // The margins of 72 keep the number clear of the medal on the left and the note on the
        // right.
        return chip.AddBox("Count").Fill(72, 0, 72, 0).AddLabel("", TypeScale.Text.Centred().Bold().Number());
    }
}
