using System.Globalization;
using Stage.Frame;

namespace Game.Gameplay.Engine;

/// <summary>Speaks to the platform's own player, and remembers what it was told so that nothing is sent twice.</summary>
public static class SP
{
    /// <summary>For so long the position is reckoned on and not asked for.</summary>
    public const float PP_INTERVAL = 0.1f;

    private const float Same = 0.001f;

    public static int sampleRate = 44100;
    public static int bufferSize = 512;

    private static string _mp3Path = "";
    private static float _duration, _volume = 1, _speed = 1, _playingPosition;
    private static bool _preservePitch;
    private static double _ppTimeStamp;

    public static INativePlayer Player { get; set; } = new NoNativePlayer();

    /// <summary>Seconds; asked for until the player knows.</summary>
    public static float duration => _duration > 0 ? _duration : _duration = Player.GetDuration();

    public static float volume
    {
        get => _volume;
        set
        {
            if (Changes(ref _volume, Math.Clamp(value, 0, 1))) Player.SetVolume(_volume);
        }
    }

    public static float playingSpeed
    {
        get => _speed;
        set
        {
            if (Changes(ref _speed, Math.Clamp(value, 1, 4))) Player.SetPlayingSpeed(_speed);
        }
    }

    public static bool preservePitch
    {
        get => _preservePitch;
        set
        {
            if (value == _preservePitch) return;
            _preservePitch = value;
            Player.SetPreservePitch(value);
        }
    }

    public static float playingPosition
    {
        get => Player.GetPlayingPosition();
        set
        {
            _playingPosition = Math.Clamp(value, 0, Math.Max(duration, 0));
            _ppTimeStamp = Time.RealNow;
            Player.Seek(_playingPosition);
        }
    }

    public static float smoothPlayingPosition
    {
        get
        {
            var elapsed = Time.RealNow - _ppTimeStamp;
            if (elapsed < PP_INTERVAL) return _playingPosition + (float)elapsed * _speed;
            _ppTimeStamp = Time.RealNow;
            return _playingPosition = Player.GetPlayingPosition();
        }
    }

    public static bool isPlaying => Player.IsPlaying();

    public static bool isOpeningAudio => Player.IsOpeningFile();

    public static bool isAudioError => Player.IsOpenFileError();

    public static bool isReadyToPlay => Player.IsFileOpenOK();

    public static void Init(bool verboseLog)
    {
        if (verboseLog)
        {
            Player.SetLogFunc(SPLog);
            Player.VerboseLog();
        }
        Player.Init2(sampleRate, bufferSize);
    }

    /// <summary>Opens another file. It is ready some time later.</summary>
    public static void OpenAudio(string? path, float? setSpeed = null, bool? setPreservePitch = null)
    {
        if (string.IsNullOrEmpty(path) || path == _mp3Path || !File.Exists(path)) return;
        Forget(path);
        _speed = setSpeed ?? _speed;
        _preservePitch = setPreservePitch ?? _preservePitch;
        Player.SetPreservePitch(_preservePitch);
        Player.SetPlayingSpeed(_speed);
        Player.OpenFile(path);
    }

    public static void CloseAudio()
    {
        if (_mp3Path.Length == 0) return;
        Forget("");
        Player.CloseFile();
    }

    public static void Play() => Player.Play();

    public static void Pause() => Player.Pause();

    public static void TogglePlayPause() => Player.TogglePlayPause();

    public static void SetPlayPause(bool play) => Player.SetPlayPause(play);

    /// <summary>None when no beat was found.</summary>
    public static BeatInfo? GetBeatInfo(string path)
    {
        if (Player.DetectBeat(path) is not { } found || found.StartsWith("error|", StringComparison.Ordinal)) return null;
        var fields = found.Split('|');
        return new BeatInfo(int.Parse(fields[4], CultureInfo.InvariantCulture), int.Parse(fields[2], CultureInfo.InvariantCulture), 0);
    }

    public static void OnApplicationPause(bool paused)
    {
        if (paused) Player.OnBackground();
        else Player.OnForeground();
    }

    /// <summary>Forgets all it was told, for a fresh run in the same process.</summary>
    internal static void Reset(INativePlayer? player = null)
    {
        Player = player ?? new NoNativePlayer();
        Forget("");
        _volume = _speed = 1;
        _preservePitch = false;
    }

    private static void Forget(string path)
    {
        _mp3Path = path;
        _duration = _playingPosition = 0;
        _ppTimeStamp = 0;
    }

    private static bool Changes(ref float known, float value)
    {
        if (Math.Abs(value - known) < Same) return false;
        known = value;
        return true;
    }

    private static void SPLog(string line) => LogV2.Log(line);
}
