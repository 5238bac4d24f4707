namespace Stage.Device;

/// <summary>Touch feedback. A desktop has none: the calls are accepted and nothing moves.</summary>
public static class Haptics
{
    public static bool IsSupported => false;

    public static void Play(HapticType type)
    {
    }

    /// <summary>One short pulse; both values from 0 to 1.</summary>
    public static void Play(float intensity, float sharpness)
    {
    }

    public static void StopAll()
    {
    }
}
