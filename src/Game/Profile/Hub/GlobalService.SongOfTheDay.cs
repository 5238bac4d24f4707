using System.Collections;
using Game.Config;
using Game.LiveOps;
using Stage.Device;
using Stage.Routines;

namespace Game.Profile;

// The song of the day: the songs of a party take turns, each for one period.
public partial class GlobalService
{
    private const float LooksEvery = 1;

    private bool isSOTDChecked;
    private Routine? waitForSongs, waitForEnd;

    /// <summary>A video is being watched to unlock the song.</summary>
    public bool isWatchAdSOTD;

    /// <summary>Where the home screen shows the song.</summary>
    public int sotdPosition = 2;

    /// <summary>When the next song takes over, by the game's clock.</summary>
    public DateTime endOfSOTD;

    public (int id, string troveID)? songOfTheDayID;

    /// <summary>The song changed, or there is none any more.</summary>
    public event Action<GlobalService, (int id, string troveID)?>? OnSetSOTD;

    /// <summary>Whether there is a network; tests have an answer of their own.</summary>
    internal Func<bool> IsOnline { get; set; } = static () => Reachability.IsOnline;

    /// <summary>A routine that finds the song of this period. Once is enough until the next refresh.</summary>
    public IEnumerator CheckSongOfTheDay()
    {
        if (isSOTDChecked) yield break;

        songOfTheDayID = null;
        isSOTDChecked = true;
        while (ConfigManager.Instance.configSongData == null) yield return null;

        if (SOTDFeature.Current is not { songs.Count: > 0 } party)
        {
            if (waitForSongs is not { IsOver: false }) waitForSongs = Run(RefreshWhenSongsArrive());
            yield break;
        }
        if (!IsOnline() || party.countdown <= 0) yield break;

        sotdPosition = party.position;
        var now = TimeManager.Instance.GameTime;
        var period = TimeSpan.FromSeconds(party.countdown);
        var passed = Math.Max(0, (now - party.start).Ticks) / period.Ticks;
        endOfSOTD = party.start + period * (passed + 1);
        SetSOTD(0, (int)(passed % party.songs.Count), out _);
        waitForEnd?.Stop();
        // The first song may be there before its time.
        waitForEnd = Run(RefreshAtEnd(passed == 0 ? DateTime.MinValue : endOfSOTD - period));
    }

    public IEnumerator WaitForSOTDBeforeFireEvent()
    {
        yield return CheckSongOfTheDay();
        OnSetSOTD?.Invoke(this, songOfTheDayID);
    }

    public bool SetSOTD(int dayDiff, int index, out ConfigSongDataItem song)
    {
        song = SOTDFeature.Current!.songs[index];
        songOfTheDayID = (song.id, song.troveID);
        return true;
    }

    /// <summary>By catalogue id or, for a song that only the content service has, by content id. False as soon as the party is over.</summary>
    public bool IsSongOfTheDay(string? troveID, int id) =>
        SOTDFeature.Current != null && songOfTheDayID is { } today
        && ((id >= 1 && id == today.id) || (!string.IsNullOrWhiteSpace(troveID) && troveID == today.troveID));

    public void RefreshSOTD()
    {
        isSOTDChecked = false;
        Run(WaitForSOTDBeforeFireEvent());
    }

    public void TimeManager_OnNewDay(TimeManager sender, DateTime now) => RefreshSOTD();

    /// <summary>The clock is asked again and again, since it may be moved, there and back.</summary>
    private IEnumerator RefreshAtEnd(DateTime from)
    {
        while (TimeManager.Instance.GameTime is var now && now >= from && now < endOfSOTD) yield return Wait.RealSeconds(LooksEvery);
        RefreshSOTD();
    }

    /// <summary>A party may begin while the game runs, and its songs come later still.</summary>
    private IEnumerator RefreshWhenSongsArrive()
    {
        yield return Wait.Until(static () => SOTDFeature.Current is { songs.Count: > 0 });
        RefreshSOTD();
    }
}
