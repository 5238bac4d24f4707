namespace Stage.Platform;

/// <summary>Where the frames of a window are drawn.</summary>
public enum DrawOn
{
    /// <summary>On the graphics card, or in memory where there is none.</summary>
    Best,

    /// <summary>With OpenGL, also where only the processor draws it.</summary>
    OpenGl,

    /// <summary>In memory, by the processor: the way around a broken graphics driver.</summary>
    Memory,
}
