using Game.Ads;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>Below the result: the song to play next, and more of the same page of the map.</summary>
public sealed class ResultSuggestSong : Component
{
    private const string From = "result";

    /// <summary>As wide as the buttons above, so that both stand in the same columns.</summary>
    private const float CardWidth = 232;

    /// <summary>More covers than that nobody looks through here.</summary>
    private const int Most = 12;

    private readonly List<ConfigSongDataItem> listItemSuggestion = [];

    public HeroCard Next { get; set; } = null!;
    public Box Shelf { get; set; } = null!;

    /// <summary>What the way on leads to; none when there is no other song.</summary>
    public ConfigSongDataItem? firstSong { get; private set; }

    private static ConfigSongDataItem? Played => GlobalService.Instance.CurrentSongPlay;

    public void Collect()
    {
        listItemSuggestion.Clear();
        listItemSuggestion.AddRange(SongsAfter(Played, Candidates()).Take(Most).Select(static song => song.Clone()));
        firstSong = listItemSuggestion.FirstOrDefault();
        if (firstSong != null)
        {
            firstSong.highlight = true;
            MessageBus.Annouce(MessageBusType.ResultSongSuggestion, !SongCardUGUI.checkSongUnlock(firstSong));
        }
        Show();
    }

    /// <summary>Those that follow the played song, then those before it: whoever always goes on hears every song.</summary>
    internal static IEnumerable<ConfigSongDataItem> SongsAfter(ConfigSongDataItem? played, IReadOnlyList<ConfigSongDataItem> songs)
    {
        var id = played?.GetCorrectSongId();
        var at = songs.TakeWhile(song => song.GetCorrectSongId() != id).Count();
        return songs.Skip(at + 1).Concat(songs.Take(at));
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.UnlockSongWithVideo, OnVideoSeen);
        GlobalService.Instance.OnSetSOTD += OnSongOfTheDay;
    }

    protected override void Disabled()
    {
        GlobalService.Instance.OnSetSOTD -= OnSongOfTheDay;
        if (firstSong != null) firstSong.highlight = false;
    }

    private void OnSongOfTheDay(GlobalService hub, (int id, string troveID)? song) => Collect();

    private static IReadOnlyList<ConfigSongDataItem> Candidates() => ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? [];

    private void Show()
    {
        Next.Node.IsOn = firstSong != null;
        if (firstSong is { } next)
        {
            var isOpen = SongCardUGUI.checkSongUnlock(next);
            Next.Show(next.coverUrl, Words.Plain(next.songName), isOpen ? "Result.Next" : "SongCard.Video", isOpen ? "play" : VideoIcon.Name);
        }
        foreach (var card in Shelf.Node.Children.ToArray()) card.Destroy();
        for (var i = 1; i < listItemSuggestion.Count; i++)
        {
            var (song, position) = (listItemSuggestion[i], i + 1);
            var card = Shelf.AddPart<SongCard>().Wide(CardWidth);
            card.Show(song, isLocked: !SongCardUGUI.checkSongUnlock(song)).OnClick(() => Choose(song, position));
        }
    }

    private static void Choose(ConfigSongDataItem song, int position)
    {
        if (SongCardUGUI.checkSongUnlock(song)) Play(song, position);
        else if (song.levelUnlock < 0) AdHelper.Instance.UnlockSongsWithVideo(song, "ResultScene", From);
        else Toast.Show(Words.Ready(Localization.Get("198").Replace("-", song.levelUnlock.ToString())), "lock");
    }

    private static void Play(ConfigSongDataItem song, int position)
    {
        GlobalService.Instance.CurrentSongPlayType = "recommended_result" + OriginOf(song);
        SongStart.Play(song, From, position);
    }

    /// <summary>A song that the content service puts beside the one just played is reported as such.</summary>
    private static string OriginOf(ConfigSongDataItem song) =>
        TroveHelper.Instance.CachePlaylists.GetValueOrDefault(Played?.troveID ?? "")?.Exists(other => other.GetCorrectSongId() == song.GetCorrectSongId()) != true ? ""
            : ABTestManager.Instance.AbTroveRecommend < 0 ? "_playlist" : "_ostinato";

    /// <summary>The highlighted song is played by the result itself.</summary>
    private void OnVideoSeen(Message message)
    {
        if (GlobalService.Instance.isWatchAdSOTD || listItemSuggestion.Find(SongCardUGUI.IsUnlocking) is not { } song) return;
        if (SongCardUGUI.CountVideo(song)) Play(song, listItemSuggestion.IndexOf(song) + 1);
        else Show();
    }
}
