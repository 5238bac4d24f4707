using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.TapDriven;

// Points and stars.
public abstract partial class TapDrivenGame
{
    private const int AllStars = 3;
    private const float EndlessSeconds = 3, WaySeconds = 0.1f;

    /// <summary>The lit marks, hidden until they are won.</summary>
    public Node[] starList = [], crownList = [];

    /// <summary>A third of it for each star, and then for each crown.</summary>
    public SpriteSlider? wayToStars;

    /// <summary>Tells that the song goes on without end.</summary>
    public Node? endLessIcon;

    /// <summary>Tells that the day's task is done.</summary>
    public DailyQuestReporter? questFinishIcon;

    private static int BestScore => Song is { } song ? PlayerDataService.Instance.GetSongData(song)?.score ?? 0 : 0;

    /// <param name="mode">3 for a perfect tap, 2 for a good one, 1 for any other; 0 counts the points as they are.</param>
    public void IncreaseAndShowScore(int mode, int score)
    {
        if (isListenThisSong) return;
        var config = ConfigManager.Tuning;
        var isEven = ABTestManager.Instance.GetABGamePlaySmooth() == 3;
        switch (mode)
        {
            case PerfectControl.Perfect:
                Counter.pefect++;
                score = config.SCORE_PERFECT;
                break;
            case PerfectControl.Good:
                Counter.good++;
                score = isEven ? config.SCORE_PERFECT : config.SCORE_GREAT;
                break;
            case PerfectControl.Bad:
                Counter.bad++;
                score = isEven ? config.SCORE_PERFECT : config.SCORE_BAD;
                break;
        }
        if (mode != PerfectControl.Normal) Counter.tile_hit++;
        Counter.score += score;
        ShowScore();
        animScoreDisplay?.Play("Jump");
    }

    /// <summary>One note nearer to the next star.</summary>
    public void ShowWay()
    {
        var (points, star) = (Data.pointToNextStar, Data.Star);
        if (wayToStars == null || star + 1 >= points.Length) return;
        var part = (Data.InGamePointPress - points[star]) / (float)Math.Max(1, points[star + 1] - points[star]);
        wayToStars.MoveTo((star % AllStars + Math.Clamp(part, 0, 1)) / AllStars, WaySeconds);
    }

    /// <summary>A section was played to its end.</summary>
    public void EffectStar() => ShowRecordProgress(Data.Star);

    /// <param name="stars">1 to 3 are stars, 4 to 6 crowns.</param>
    public void ShowRecordProgress(int stars)
    {
        MessageBus.Annouce(MessageBusType.ActionPhaseBG, stars);
        for (var i = 0; i < AllStars; i++)
        {
            if (i < starList.Length) starList[i].IsOn = stars > i && stars <= AllStars;
            if (i < crownList.Length) crownList[i].IsOn = stars > AllStars + i;
        }
        if (isListenThisSong) return;
        CurrentRun.WinStar(stars);
        if (stars != AllStars) return;
        // From here on the player plays for crowns, whatever comes.
        CurrentRun.IsPlayedOut = true;
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.ONLINE) return;
        ShowQuest();
        AudioEffectManager.Instance.PlayEndLess();
        if (endLessIcon == null) return;
        endLessIcon.IsOn = true;
        endLessIcon.Reward();
        Tween.Call(EndlessSeconds, () => endLessIcon.IsOn = false, endLessIcon);
    }

    /// <summary>Takes what is in an event's box.</summary>
    public void ProcessBonusTile(NoteBonus tile)
    {
        if (tile.bonusType != BonusType.Diamond) return;
        PlayerDataService.Instance.AddRuby(1, false);
        LogActionService.Instance.logRubyReceive(1, RubyReceiveType.From_Other);
    }

    /// <summary>It is counted when the run ends.</summary>
    private void ShowQuest()
    {
        if (questFinishIcon == null) return;
        questFinishIcon.InitCurrentQuest();
        questFinishIcon.CheckAndReportQuest(Counter.pefect, DAILYQUEST_PARAM.HIT_PERFECT);
        questFinishIcon.CheckAndReportQuest(Counter.score, DAILYQUEST_PARAM.SCORE);
    }

    private void HideStars()
    {
        foreach (var mark in starList) mark.IsOn = false;
        foreach (var mark in crownList) mark.IsOn = false;
        if (endLessIcon != null) endLessIcon.IsOn = false;
        wayToStars?.Set(0);
    }

    private void ShowScore()
    {
        if (scoreDisplay == null) return;
        if (animScoreDisplay != null) animScoreDisplay.Node.IsOn = true;
        scoreDisplay.RenderNumber(Counter.score);
    }
}
