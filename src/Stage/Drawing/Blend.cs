namespace Stage.Drawing;

/// <summary>How what is drawn joins what lies under it.</summary>
public enum Blend
{
    Normal,

    /// <summary>Light on light: colours add up. For glows and sparks.</summary>
    Additive,
}
