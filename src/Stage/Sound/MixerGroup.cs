namespace Stage.Sound;

/// <summary>
/// A way that sources can play through. Its parameter "pitch" shifts the tone without the tempo: at 1 ÷ speed it brings a sped-up
/// song back to its own tone.
/// </summary>
public sealed class MixerGroup(string name)
{
    private const string PitchName = "pitch";

    private volatile float pitch = 1;

    public string Name { get; } = name;

    internal float Pitch => pitch;

    /// <returns>Whether the group has a parameter of that name.</returns>
    public bool SetFloat(string parameter, float value)
    {
        if (parameter != PitchName)
            return false;
        pitch = Math.Clamp(value, 0.5f, 2);
        return true;
    }

    /// <inheritdoc cref="SetFloat"/>
    public bool GetFloat(string parameter, out float value)
    {
        value = parameter == PitchName ? pitch : 0;
        return parameter == PitchName;
    }
}
