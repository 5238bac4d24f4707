namespace Game.Kit;

/// <summary>A part that is one button as a whole, such as a card or a row of songs. Tell it what a tap does with <c>OnClick</c>.</summary>
public abstract class TapPart : Part
{
    /// <summary>Only the last one counts: rows of a list are used again for something else.</summary>
    internal Action? Clicked { get; set; }

    protected void TakeTaps() => Box.Tappable(() => Clicked?.Invoke());
}
