using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A day of a calendar of rewards. Seven stand as four and three.</summary>
public sealed class DayCard : Part
{
    private Image face = null!, rim = null!, item = null!, tick = null!;
    private Label day = null!, amount = null!;
    private Group inside = null!;

    protected internal override Vector2 NaturalSize => new(232, 260);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        rim = Box.AddBox("Rim").Fill().AddArt("ui/round-line", Palette.Gold);
        var content = Box.AddBox("Inside").Fill();
        inside = content.With<Group>();
        day = content.AddBox("Day").FillTop(48, 14, 12, 12).AddLine("", TypeScale.Small.Centred().Bold());
        item = content.AddBox("Item").PlaceMiddle(Anchor.Middle, 0, 4, 120, 120).AddArt("items/coin");
        amount = content.AddBox("Amount").FillBottom(52, 14, 12, 12).AddLine("", TypeScale.Text.Centred().Bold().Number());
        tick = Box.AddBox("Taken").PlaceMiddle(Anchor.Middle, 0, 4, 88, 88).AddArt("icons/check", Palette.Mint);
    }

    public DayCard Show(int number, string art, int count, DayState state)
    {
        face.Sprite = Art.Sprite(state == DayState.Today ? "ui/card-selected" : "ui/card");
        rim.Node.IsOn = state == DayState.Today;
        tick.Node.IsOn = state == DayState.Taken;
        inside.Alpha = state == DayState.Taken ? 0.45f : 1;
        day.Say(Words.Of("Kit.Day", number));
        item.ShowIcon(art);
        amount.Text = count > 0 ? $"× {count:N0}" : "";
        return this;
    }

    /// <summary>Lays seven days out in a box 1000 wide and 544 high: four, and three below.</summary>
    public static DayCard[] Week(Box box)
    {
        var days = new DayCard[7];
        for (var i = 0; i < days.Length; i++)
        {
            var (row, column, inRow) = i < 4 ? (0, i, 4) : (1, i - 4, 3);
            days[i] = box.AddPart<DayCard>().At(Anchor.Top, (column - (inRow - 1) / 2f) * 256, -130 - row * 284);
        }
        return days;
    }
}
