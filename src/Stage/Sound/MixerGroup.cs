namespace Stage.Sound;

/// <summary>
/// A way that sources can play through. Its parameter "pitch" shifts the tone without the tempo: at 1 ÷ speed it brings a sped-up
/// song back to its own tone.
/// </summary>
public sealed class MixerGroup(string name)
{
    private const string PitchName = "pitch";

    private static volatile MixerGroup? solo;

    private volatile float pitch = 1;

    /// <summary>While set, only what plays through this group is heard. The rest plays on in silence.</summary>
    public static MixerGroup? Solo { get => solo; set => solo = value; }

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
}
