namespace Stage.Ui;

/// <summary>How a picture covers its box.</summary>
public enum ImageMode
{
    /// <summary>Stretched over it.</summary>
    Simple,

    /// <summary>Stretched, with its borders at their own width.</summary>
    Sliced,

    /// <summary>Repeated at its own size.</summary>
    Tiled,

    /// <summary>Only the part that <see cref="Image.Fill"/> names.</summary>
    Filled,
}
