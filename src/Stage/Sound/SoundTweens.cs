using Stage.Tweens;

namespace Stage.Sound;

/// <summary>Fading sounds.</summary>
public static class SoundTweens
{
    public static Tween VolumeTo(this AudioSource source, float end, float seconds) =>
        Tween.To(source, () => source.Volume, value => source.Volume = value, end, seconds, float.Lerp);
}
