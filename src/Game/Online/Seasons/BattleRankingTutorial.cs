using Game.Analytics;
using Game.App;
using Game.Kit;
using Game.Social;
using Stage.Nodes;
using Stage.Storage;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>
/// Introduces the season in two steps, each once: where its ranking is, and after the first ranked battle how to go on. It lies over the
/// screen that opens it, and shows what is to be tapped there.
/// </summary>
public sealed class BattleRankingTutorial : SVView
{
    public const string PREF_BATTLE_TUT = "PREF_BATTLE_TUT";

    private const int RankIntro = 0, FirstBattle = 1;
    private const float BeforeGotIt = 3;

    private const string SHOW_1 = "battleranking_tut_1_show", CLICK_1 = "battleranking_tut_1_click", SHOW_2A = "battleranking_tut_2a_show", CLICK_2A = "battleranking_tut_2a_click",
        SHOW_2B = "battleranking_tut_2b_show", CLICK_2B = "battleranking_tut_2b_click";

    /// <summary>The season may introduce itself to new players.</summary>
    public static bool IsOffered => BattleRankingSwitch.IsOn && ConditionBattleRankingPromote.Option is { enableTutorial: true };

    private List<Box> targets = [];
    private Guide? guide;

    /// <param name="data">The boxes to point at: for the first step the way to the ranking, for the second the player's row and the way to another battle.</param>
    public override void OnSet(object? data) => targets = data as List<Box> ?? [];

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        var step = Preferences.GetInt(PREF_BATTLE_TUT);
        var isIn = FacebookManager.Instance.IsLogin();
        if (step == RankIntro && targets is [.., var ranking]) Point(ranking, "Season.Intro", SHOW_1, CLICK_1);
        else if (step == FirstBattle && targets is [var row, var again]) Point(isIn ? again : row, Words.Ready(TextOf(isIn)), isIn ? SHOW_2B : SHOW_2A, isIn ? CLICK_2B : CLICK_2A);
        else OnClose();
    }

    public override void OnKeyBack() => ClosePopup();

    protected override void Disabled()
    {
        base.Disabled();
        if (guide.IsAlive()) guide!.Close();
    }

    private static string TextOf(bool isIn) => isIn ? $"{Localization.Get("921")}\n{Localization.Get("970")}" : $"{Localization.Get("920")}\n{Localization.Get("919")}";

    /// <summary>A step that was shown does not come again, whatever the player does then.</summary>
    private void Point(Box target, Words words, string shown, string clicked)
    {
        Preferences.SetInt(PREF_BATTLE_TUT, Preferences.GetInt(PREF_BATTLE_TUT) + 1);
        AnalyticsHelper.Instance.LogNormalAnalytic(shown);
        guide = Guide.Show(target, words, () =>
        {
            AnalyticsHelper.Instance.LogNormalAnalytic(clicked);
            ClosePopup();
        });
        // Nobody has to go where it points.
        Tween.Call(BeforeGotIt, () => guide.Offer("Lesson.GotIt", ClosePopup), guide).RealTime();
    }

    private void ClosePopup()
    {
        MessageBus.Annouce(MessageBusType.CloseBattleRankingTut);
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingTutorial))]
    private static void Build(Node node) => node.Add<BattleRankingTutorial>(static view => (view.ignoreFade, view.skipTween) = (true, true));
}
