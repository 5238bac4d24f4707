using System.Collections;
using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;

namespace Game.LiveOps;

/// <summary>Notices in the middle of a song that the daily quest's task is done. It stays idle until <see cref="RegisterEvents"/> is called.</summary>
public sealed partial class DailyQuestReporter : Component
{
    private const float Lowered = 100;

    public event Action<QuestElementModel> OnQuestCompleted = static _ => { };

    public Node? questCompletedAnim;

    /// <summary>Others that may be in the way; then the animation plays further down.</summary>
    public List<Node> activeEffects = [];
    public QuestElementModel? currentQuest;
    public ConfigDailyQuestItem? questData;

    /// <summary>What the run has to reach.</summary>
    public int remainValue;
    public bool hasCompleted;

    private GamePlayCore? engine;
    private bool isLowered;

    public void RegisterEvents()
    {
        UnregisterEvents();
        engine = GamePlayCore.Of(Node);
        engine.OnGameSetUp += OnGameSetup;
        IncreaseScoreInGame.OnScoreChange += OnScoreChanged;
        StarCrownManager.onStarChange += OnStarChange;
        NoteHitPrecisionLogic.OnTileHit_PointerDown += OnTileHit;
    }

    public void UnregisterEvents()
    {
        if (engine == null) return;
        engine.OnGameSetUp -= OnGameSetup;
        IncreaseScoreInGame.OnScoreChange -= OnScoreChanged;
        StarCrownManager.onStarChange -= OnStarChange;
        NoteHitPrecisionLogic.OnTileHit_PointerDown -= OnTileHit;
        engine = null;
    }

    public void InitCurrentQuest()
    {
        currentQuest = DailyQuestService.Instance.GetCurrentQuest();
        questData = currentQuest == null ? null : ConfigManager.Instance.configDailyQuest?.GetQuestItemById(currentQuest.id);
        if (questData == null) return;
        remainValue = questData.GetTypeParam() switch
        {
            TYPEPARAM.ADD => questData.paramValue - currentQuest!.value,
            TYPEPARAM.COMPARE => questData.paramValue,
            _ => remainValue,
        };
        if (questCompletedAnim != null) questCompletedAnim.IsOn = false;
        hasCompleted = false;
    }

    public void CheckAndReportQuest(int value, DAILYQUEST_PARAM type)
    {
        if (hasCompleted || currentQuest is not { status: DailyQuestStatus.Running } quest || questData == null
            || questData.GetQuestType() != type || value < remainValue) return;
        if (questCompletedAnim != null) Run(DelayShowAnimation(questCompletedAnim));
        hasCompleted = true;
        OnQuestCompleted(quest);
    }

    protected override void Disabled() => UnregisterEvents();

    private IEnumerator DelayShowAnimation(Node animation)
    {
        yield return Wait.Seconds(0.5);
        if (!isLowered && activeEffects.Exists(static effect => effect.IsVisible))
        {
            isLowered = true;
            animation.LocalPosition -= new Vector3(0, Lowered, 0);
        }
        animation.IsOn = true;
    }

    private void OnGameSetup()
    {
        DailyQuestService.songPlayedEachSession++;
        if (GlobalService.Instance.playmode != GAME_PLAY_MODE.DAILY_QUEST) return;
        if (DailyQuestService.Instance.GetDailyQuest() is { quest_data.Count: > 0, status: not DailyQuestStatus.Finished }) InitCurrentQuest();
    }

    private void OnScoreChanged(int score) => CheckAndReportQuest(score, DAILYQUEST_PARAM.SCORE);

    private void OnStarChange(int star, bool manual)
    {
        if (!manual) return;
        CheckAndReportQuest(star, DAILYQUEST_PARAM.STAR_SONG);
        CheckAndReportQuest(star, DAILYQUEST_PARAM.PLAY_SONG_STAR);
    }

    private void OnTileHit(TileBase tile, Vector2 position, HitPrecision hit)
    {
        if (hit == HitPrecision.PERFECT) CheckAndReportQuest(Counter.pefect, DAILYQUEST_PARAM.HIT_PERFECT);
    }
}
