using System.Collections;
using System.Globalization;
using Stage.Routines;
using Stage.Sound;

namespace Game.Gameplay.Engine;

// A recording may lose its samples while the game is away; a copy brings them back.
public sealed partial class GamePlayCore
{
    public const int FREQUENCY = 44100;
    public const int CHANNNEL = 2;

    /// <summary>No song is as short.</summary>
    private const float Lost = 0.1f;

    private float[] samples = [];
    private (int channels, int frequency) format = (CHANNNEL, FREQUENCY);

    public bool IsClipLostData() => GetAudioLength() < Lost;

    public void BackupClip(Clip clip)
    {
        samples = new float[clip.Frames * clip.Channels];
        clip.Read(0, samples);
        format = (clip.Channels, clip.Rate);
    }

    public void ReloadAudioClip()
    {
        if (source == null || samples.Length == 0) return;
        var (channels, frequency) = format;
        var copy = new Clip(source.Clip?.Name ?? "song", channels, frequency, samples.Length / channels);
        copy.Write(0, samples);
        source.Clip = copy;
        source.Play();
        source.Pause();
    }

    public void TestUnpause() => source?.Unpause();

    /// <param name="text">How many times as fast as recorded; anything but a speed changes nothing.</param>
    public void SetCurrentScale(string text)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var scale) && scale > 0) CurrentScale = scale;
    }

    /// <summary>For songs that sound through the platform's own player.</summary>
    public IEnumerator SeekAudioToFirstNote(float wait)
    {
        yield return Wait.Seconds(wait);
        if (curListNote is not { Count: > 0 }) yield break;
        var first = curListNote[firstOrderNode].timeAppearScaleApplied;
        ChordaraNativeAudio.Instance.Seek(first);
        LogV2.Log($"SeekAudioToFirstNote: {first}");
    }
}
