namespace Stage.World;

/// <summary>How a sprite fills the size that it is drawn at.</summary>
public enum SpriteMode
{
    /// <summary>At its own size.</summary>
    Simple,

    /// <summary>Stretched to <see cref="SpriteRenderer.Size"/>, its borders at their own width.</summary>
    Sliced,

    /// <summary>Repeated over <see cref="SpriteRenderer.Size"/>.</summary>
    Tiled,
}
