namespace Game.App;

/// <summary>
/// The place in depth of one thing that was asked for: a scene pop-up, or a view that is a pop-up or a screen. It holds the
/// place from the request on, so that the newest request lies on top however long its thing takes to come.
/// </summary>
internal sealed class Layer
{
    /// <summary>The scene or template that stands here.</summary>
    public required string Name { get; init; }

    /// <summary>Puts what stands here at its level; does nothing while it is still on its way.</summary>
    public required Action<int> Place { get; init; }

    public required Action PressBack { get; init; }

    public required Action Close { get; init; }

    /// <summary>Whether it takes up a level. What waits or lies hidden behind a newer view takes none.</summary>
    public bool IsShown { get; set; }

    /// <summary>It keeps its level until it is out of sight, but is in front no more.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>The scene stack dims what lies behind it.</summary>
    public bool HasShield { get; init; }

    /// <summary>Later requests have higher numbers.</summary>
    public int Number { get; set; }

    /// <summary>From 1 for the lowest; 0 before it was shown.</summary>
    public int Level { get; set; }
}
