/*
 * Spreads sounds over a fixed ring of sources made in Created. Playing a clip moves an index round
 * the ring to an idle source, or takes over the next one if none is idle. Setting the volume or
 * pitch changes all sources at once, including those that are playing.
 */
using Stage.Nodes;
using Stage.Sound;

namespace Game.DevTools;

/// <summary>Plays many short sounds at once. When all sources are busy, the one that began first makes room.</summary>
public sealed class MultipleAudioSource : Component
{
    private AudioSource[] sfxPlayers = [];
    private float m_Volume = 0.7f, m_Pitch = 1;
    /// <summary>
    /// One before the start, so the first clip goes to source 0.
    /// </summary>
    private int idxPlaying = -1;

    /// <summary>
    /// Read in Created only. A later value does not change the number of sources.
    /// </summary>
    public int maxSFXStream { get; set; } = 32;

    public float Volume
    {
        get => m_Volume;
        set
        {
            m_Volume = value;
            foreach (var source in sfxPlayers) source.Volume = value;
        }
    }

    public float Pitch
    {
        get => m_Pitch;
        set
        {
            m_Pitch = value;
            foreach (var source in sfxPlayers) source.Speed = value;
        }
    }

    public void PlayClip(Clip clip) => PlayClipWitdDelay(clip, 0);

    /// <param name="delay">In seconds.</param>
    public void PlayClipWitdDelay(Clip clip, double delay)
    {
        // Takes at least one step and at most one full circle, stopping at the first idle source.
        for (var tried = 0; tried < sfxPlayers.Length && (tried == 0 || sfxPlayers[idxPlaying].IsPlaying); tried++) idxPlaying = (idxPlaying + 1) % sfxPlayers.Length;
        // Still busy means the circle ended where it began. With 3 busy sources and 1 used last,
        // the loop visits 2, 0 and 1, and this step takes 2.
        if (sfxPlayers[idxPlaying].IsPlaying) idxPlaying = (idxPlaying + 1) % sfxPlayers.Length;
        var source = sfxPlayers[idxPlaying];
        source.Stop();
        source.Clip = clip;
        source.PlayDelayed(delay);
    }

    public void ReleaseClips()
    {
        foreach (var source in sfxPlayers)
        {
            source.Stop();
            source.Clip = null;
        }
    }

    /// <summary>
    /// At least one source is made, as PlayClipWitdDelay indexes the array without checking for an
    /// empty one.
    /// </summary>
    protected override void Created() => sfxPlayers = [.. Enumerable.Range(0, Math.Max(1, maxSFXStream)).Select(_ => Add<AudioSource>())];
}
