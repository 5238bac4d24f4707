namespace Game.Services;

/// <summary>How a <see cref="GDKScrollView"/> places its items. An odd number scrolls up and down, an even one sideways.</summary>
public enum ItemLayoutType
{
    Vertical = 1,
    Horizontal = 2,

    /// <summary>From the top down, in as many columns as it takes.</summary>
    VerticalThenHorizontal = 4,

    /// <summary>From left to right, in as many rows as it takes.</summary>
    HorizontalThenVertical = 5,
}
