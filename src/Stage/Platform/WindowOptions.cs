namespace Stage.Platform;

/// <summary>How the window opens.</summary>
public sealed record WindowOptions
{
    public required string Title { get; init; }

    /// <summary>Width over height of the window as it opens; the player may drag it to any shape.</summary>
    public float Aspect { get; init; } = 1080f / 1920f;

    public bool VerticalSync { get; init; } = true;

    public DrawOn DrawOn { get; init; }
}
