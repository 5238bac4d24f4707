/*
 * Matches the open list to what the panel passes in each pass, and reports a choice through Happen
 * for Gui.Choice to write back.
 */
using Game.Kit;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>One of several, out of a list that opens.</summary>
internal sealed class GuiChoice : GuiControl
{
    private DropDown list = null!;

    public int Value => list.Value;

    public void Show(int value, IReadOnlyList<string> options, bool isOpen)
    {
        // Compared entry by entry, since a panel may build an equal list anew in each pass. The
        // options come before the value, which is an index into them.
        if (!list.Options.SequenceEqual(options)) list.Options = [.. options];
        list.Interactable = isOpen;
        list.SetQuietly(value);
    }

    protected override void Build()
    {
        Box.AddPlain(Palette.Panel, Radius).IsTarget = true;
        var caption = Box.AddBox("Text").Fill(Inset, 0, 72, 0).AddLabel("", TypeScale.Small with { Wrap = false });
        caption.Overflow = TextOverflow.Shorten;
        Box.AddBox("Arrow").PlaceMiddle(Anchor.Right, -40, 0, 36, 36).AddArt("icons/down", Palette.Aqua);
        list = Box.With<DropDown>(it => (it.Caption, it.Style, it.ListColour, it.Radius, it.RowHeight, it.MostRows) = (caption, TypeScale.Small with { Wrap = false }, Palette.PanelLight, Radius, Height, 10));
        // Show sets its value quietly, so that only a choice made here counts as an event.
        list.Changed += _ => Happen();
    }
}
