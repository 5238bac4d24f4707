using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>Shows what a finished run brought and leads on: again, the next song or home.</summary>
/// <remarks>In which order it comes into sight is in ResultSceneController.Showing.cs.</remarks>
public partial class ResultSceneController : SSController
{
    public Label lbSongName = null!, lbArtistName = null!, textScore = null!, textBest = null!;
    public Image cover = null!;
    public Image[] stars = [], crowns = [];
    public Node crownRow = null!, newBest = null!;
    /// <summary>Perfect, great, good and cool or missed, in this order.</summary>
    public Label[] counts = [];

    private bool isLeaving;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    public override void OnSet(object? data)
    {
        isLeaving = false;
        SmoothSwichScene.Show(false, 0.3f);
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.result;
        lbSongName.Text = Song?.songName ?? "";
        lbArtistName.Text = Song?.singerName ?? "";
        cover.ShowCover(Song?.coverUrl);

        var star = Math.Min(Counter.star, 3);
        var crown = Math.Max(Counter.star - 3, 0);
        GlobalService.Instance.CurrentSessionSongPlay = null;
        Plan(star, crown, SongRun.Current.IsBest);
        foreach (var (label, count) in counts.Zip((int[])[Counter.pefect, Counter.great, Counter.good, Counter.miss])) label.Text = count.ToString();
    }

    public void OnReplayClick()
    {
        if (isLeaving || Song is not { } song) return;
        isLeaving = true;
        GlobalService.Instance.CurrentSongPlayType = "replay";
        AnalyticsHelper.Instance.LogSongClick(song, "normal");
        GlobalService.Instance.ResetDataForNewGame();
        SceneManager.Instance.SetSmoothChangeToMainGameRepLay();
    }

    /// <summary>Plays the song that follows in the catalogue.</summary>
    public void OnNextClick()
    {
        if (isLeaving || ConfigManager.Instance.configSongData?.GetAllSongInRecord() is not { Count: > 0 } songs) return;
        isLeaving = true;
        var next = songs[(Song is { } song ? songs.IndexOf(song) + 1 : 0) % songs.Count];
        GlobalService.Instance.CurrentSongPlayType = "next_result";
        AnalyticsHelper.Instance.LogSongClick(next, "normal");
        GlobalService.Instance.SetSongToPlay(next, next.ActionPhase, GAME_PLAY_MODE.NORMAL, "next_btn", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    public void Menu()
    {
        if (isLeaving) return;
        isLeaving = true;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
    }

    public override void OnKeyBack() => Menu();
}
