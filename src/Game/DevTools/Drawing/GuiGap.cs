namespace Game.DevTools;

/// <summary>Room above the heading of a group.</summary>
internal sealed class GuiGap : GuiControl
{
    protected override void Build() => Box.Height = 12;
}
