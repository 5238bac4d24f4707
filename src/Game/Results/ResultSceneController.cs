using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

/// <summary>Shows what a finished run brought and leads on: again, the next song or home.</summary>
public partial class ResultSceneController : SSController
{
    private const float StarEvery = 0.45f, CountSeconds = 1.2f;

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
        ShowStars(stars, star, "stars/star", "stars/star-off", 0.3f);
        crownRow.IsOn = crown > 0;
        ShowStars(crowns, crown, "stars/crown", "stars/crown-off", 0.3f + 3 * StarEvery);
        ShowScore(SongRun.Current.IsBest);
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

    private static void ShowStars(Image[] row, int count, string lit, string unlit, float delay)
    {
        for (var i = 0; i < row.Length; i++)
        {
            var (image, isLit) = (row[i], i < count);
            Tween.Stop(image.Node);
            image.Sprite = Art.Sprite(unlit);
            image.Node.LocalScale = Vector2.One;
            if (!isLit) continue;
            Tween.Call(delay + i * StarEvery, () =>
            {
                image.Sprite = Art.Sprite(lit);
                image.Node.LocalScale = new Vector2(1.7f);
                image.Node.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
                AudioEffectManager.Instance.PlayStarCrownShow();
            }, image.Node);
        }
    }

    private void ShowScore(bool isBest)
    {
        var score = Counter.score;
        Tween.Stop(textScore);
        textScore.Text = "0";
        Tween.Number(0, score, CountSeconds, value => textScore.Text = ((int)value).ToString("N0"), textScore).Delay(0.3f).Ease(Ease.OutCubic);
        var highest = Song is { } song && PlayerDataService.Instance.GetSongData(song) is { } best
            ? MultiplierSystem.ScoreThatCounts(best.score, best.scoreMult)
            : score;
        textBest.Text = $"{Localization.Get("676")}  {highest:N0}";
        newBest.IsOn = false;
        if (!isBest || score == 0) return;
        Tween.Call(0.3f + CountSeconds, () =>
        {
            newBest.IsOn = true;
            newBest.LocalScale = Vector2.Zero;
            newBest.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
            AudioEffectManager.Instance.PlayNewBestScore();
        }, textScore);
    }
}
