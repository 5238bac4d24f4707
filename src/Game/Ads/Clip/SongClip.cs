using Game.Config;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Sound;

namespace Game.Ads;

/// <summary>
/// Ten seconds of a song from the catalogue: its cover, its music, and its tiles that fall in time and light up by themselves.
/// Whoever leaves earlier has not seen it. While another window is in front it waits.
/// </summary>
internal sealed partial class SongClip : Component
{
    public const double Length = 10;

    private const double Lead = 1.4, FadeSeconds = 1.2, LeaveSeconds = 0.25;

    private static readonly MixerGroup sound = new("Clip");

    private ConfigSongDataItem? song;
    private Task<ClipSong>? reading;
    private ClipSong? read;
    private AudioSource music = null!;

    private double seen;
    private double musicBegan;
    private double leftFor;
    private bool isAway;
    private bool isClosing;

    /// <summary>Called once, when the clip is gone: true when it was seen to its end.</summary>
    public Action<bool>? OnClosed { get; set; }

    /// <summary>Where in the song the clip is now, in seconds; its first tile is due soon after the beginning.</summary>
    private double SongTime => read == null ? double.NegativeInfinity : From + seen - musicBegan;

    private double From => Math.Max(0, (read is { Tiles: [var first, ..] } ? first.Time : 0) - Lead);

    protected override void Created()
    {
        song = ClipSong.Choose();
        if (song != null) reading = ClipSong.Read(song);
        music = Add<AudioSource>();
        music.Group = sound;
        MixerGroup.Solo = sound;
        Keyboard.Add(TakeKey);
        Lay();
    }

    protected override void Update()
    {
        if (isClosing)
        {
            leftFor += Time.RealDelta;
            Fade(1 - (float)(leftFor / LeaveSeconds));
            if (leftFor >= LeaveSeconds) Node.Destroy();
            return;
        }
        if (isAway) return;
        // A hitch, as when the window is dragged, is no time that was watched.
        seen += Math.Min(Time.RealDelta, 0.1);
        if (reading is { IsCompleted: true }) Begin(reading);
        music.Volume = (float)Math.Clamp((Length - seen) / FadeSeconds, 0, 1);
        Show();
        if (seen >= Length) Close();
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.FocusLost or AppNotice.Paused)
        {
            isAway = true;
            music.Pause();
        }
        else if (notice is AppNotice.FocusGained or AppNotice.Resumed && isAway)
        {
            isAway = false;
            if (read != null) music.Unpause();
        }
    }

    protected override void Destroyed()
    {
        Keyboard.Remove(TakeKey);
        if (MixerGroup.Solo == sound) MixerGroup.Solo = null;
        OnClosed?.Invoke(seen >= Length);
    }

    private void Begin(Task<ClipSong> done)
    {
        reading = null;
        if (!done.IsCompletedSuccessfully)
        {
            LogV2.LogWarning(LogV2Type.ADS, "A clip plays without its song: " + done.Exception?.InnerException?.Message);
            return;
        }
        read = done.Result;
        musicBegan = seen;
        music.Clip = read.Music;
        music.Time = From;
        music.Play();
    }

    private void Close()
    {
        isClosing = true;
        music.Stop();
    }

    /// <summary>No key reaches the game behind.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened is { Key: Key.Escape, Phase: KeyPhase.Down }) Close();
        return true;
    }
}
