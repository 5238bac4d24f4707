using System.Collections;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Device;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;

namespace Game.Ui.Menu;

/// <summary>Songs to begin with, which play one after another until one is chosen; four genres narrow them down.</summary>
public sealed class TutorialOnboarding : Component
{
    private const float LongestLoad = 3, Pause = 0.3f;

    private static readonly string[] GenreMapping = ["Hiphop / Rap", "EDM / Dance", "Rock", "Pop"];
    private static readonly string[] genreReports = ["hiphop/rap", "dance/edm", "rock", "pop"];

    private readonly List<ConfigSongDataItem> songs = [];
    private Page page = null!;
    private Routine? autoPlayPreview;
    private bool canPlay = true;

    public static void Build(Page page) => page.Node.Add<TutorialOnboarding>(panel =>
    {
        panel.page = page;
        page.AddHead<GenreButtons>().OnChoice(panel.ButtonTheme_OnClick);
        page.AddHead<Section>().Show("SURVEY_DEMO_SONG_PROMPT_09");
        page.List.Kind = PartBoxes.Rows<SongCardUGUI>(panel.ShowSong);
    });

    /// <param name="id">From 0: hip-hop, dance, rock, pop.</param>
    public void ButtonTheme_OnClick(int id)
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("genre_click", "genre_name", genreReports[id]);
        MenuMusic.Instance.ResetIntro();
        songs.Clear();
        var config = ConfigManager.Instance;
        if (config.configsFrb?.TutorialFlow is { newSong1m: true }) AddSongs(config.configTutorialSongData, GenreMapping[id]);
        // The songs for lessons need not have every genre.
        if (songs.Count == 0) AddSongs(config.configSongData, GenreMapping[id]);
        Helpers.Shuffle(songs);
        ShowSongList();
    }

    public void ShowSongList()
    {
        ReportStep("FN Start Onboarding");
        ReportStep("FN End Onboarding");
        GlobalService.Instance.CurrentSongPlayType = "tutorial";
        page.List.Count = songs.Count;
        page.List.Refresh();
        StopPreviews();
        autoPlayPreview = Run(PlayPreview());
    }

    protected override void Started()
    {
        songs.AddRange(ConfigManager.Instance.configTutorialSongData?.records ?? []);
        Helpers.Shuffle(songs);
        ShowSongList();
        if (Reachability.IsOnline) MenuMusic.Instance.PlaySoundIntro();
    }

    protected override void Disabled() => StopPreviews();

    private void AddSongs(ConfigSongData? list, string genre) => songs.AddRange((list?.records ?? []).Where(song => song.genre == genre));

    private static void ReportStep(string name)
    {
        if (GlobalService.Instance.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic(name, "from", "onboarding");
    }

    private void ShowSong(SongCardUGUI card, int index)
    {
        card.HasHeart = false;
        card.Show(songs[index], "onboarding", index + 1);
        card.OnSongPlayClicked -= PlaySong;
        card.OnSongPlayClicked += PlaySong;
    }

    /// <summary>The card starts the song by itself.</summary>
    private void PlaySong(SongCardUGUI card, ConfigSongDataItem song)
    {
        StopPreviews();
        if (!canPlay) return;
        canPlay = false;
        ReportStep("FN Tutorial Play Click");
        ReportStep("FN Permission End");
        AnalyticsHelper.Instance.LogOnBoarding("Play Song");
        Preferences.SetInt(PreferenceKeys.Onboarding, 1);
        GlobalService.Instance.onBoardingStep = true;
        ReportStep("FN Tutorial Call Move GP");
    }

    private void StopPreviews()
    {
        autoPlayPreview?.Stop();
        autoPlayPreview = null;
        if (PlaySongPreviewManager.IsInstanceValid()) PlaySongPreviewManager.Instance.StopPreview();
    }

    /// <summary>A song that has nothing to hear is passed over.</summary>
    private IEnumerator PlayPreview()
    {
        for (var i = 0; songs.Count > 0; i = (i + 1) % songs.Count)
        {
            var (length, isAnswered) = (0f, false);
            PlaySongPreviewManager.Instance.PlayPreview(songs[i], (_, clip) => (length, isAnswered) = ((float)(clip?.Length ?? 0), true), _ => isAnswered = true);
            yield return Wait.Until(() => isAnswered, LongestLoad);
            yield return Wait.Seconds(length + Pause);
            PlaySongPreviewManager.Instance.StopPreview();
        }
    }
}
