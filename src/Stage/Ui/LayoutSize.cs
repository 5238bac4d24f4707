namespace Stage.Ui;

/// <summary>How wide or high a layout makes what it lays out.</summary>
public enum LayoutSize
{
    /// <summary>As its box is.</summary>
    Keep,

    /// <summary>As its content wants it: a text, a sprite, a layout inside.</summary>
    Preferred,

    /// <summary>As its content wants it, and then an equal share of the room that is left.</summary>
    Fill,
}
