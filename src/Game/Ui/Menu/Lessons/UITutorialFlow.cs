using System.Collections;
using Game.Config;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Sound;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Before the first song the mascot tells how to play, one thing after another. A tap on its words calls for the next.</summary>
/// <remarks>Players who get a card or a lesson instead never see it.</remarks>
public sealed class UITutorialFlow : Component
{
    private const int Order = GamePlayScene.StartOrder + 1;

    private static readonly string[] hints = ["1339", "Loading.Hint2", "Loading.Hint3"];

    private readonly List<Group> listPhaseCanvasGroup = [];
    private readonly List<AudioSource> listPhaseAudio = [];
    private Group mainCanvasGroup = null!;
    private Routine? hintRoutine;

    public int currentPhase { get; private set; }

    /// <summary>Seconds of every fade.</summary>
    public float duration { get; set; } = 0.5f;

    public Action? OnHintComplete { get; private set; }

    public bool isDone { get; private set; }

    private static bool IsNeeded => !PlayerDataService.Instance.isTutorialDone && !ABTestManager.IsIn(ABName.AB_TUT_IMPROVEMENT)
        && ConfigManager.Instance.configsFrb?.TutorialFlow is not { phases: true };

    public static void Start()
    {
        GamePlayScene.Built -= AddTo;
        GamePlayScene.Built += AddTo;
    }

    /// <param name="onComplete">After the last hint.</param>
    public void Show(Action? onComplete)
    {
        OnHintComplete = onComplete;
        foreach (var phase in listPhaseCanvasGroup) phase.Alpha = 0;
        Node.IsOn = listPhaseCanvasGroup[0].Node.IsOn = true;
        mainCanvasGroup.Alpha = 0;
        mainCanvasGroup.FadeTo(1, duration).OnDone(() => Begin(0, 0));
        hintRoutine = Run(GoThrough());
    }

    public void OnSkipTap()
    {
        if (isDone) return;
        var prev = listPhaseCanvasGroup[currentPhase];
        listPhaseAudio[currentPhase].Pause();
        currentPhase++;
        if (currentPhase < listPhaseCanvasGroup.Count)
        {
            listPhaseCanvasGroup[currentPhase].Node.IsOn = true;
            var next = currentPhase;
            prev.FadeTo(0, duration).OnDone(() => Begin(next, duration, () => prev.Node.IsOn = false));
            // The time of a hint that was tapped away is not taken from the next one.
            hintRoutine?.Stop();
            hintRoutine = Run(GoThrough());
            return;
        }
        isDone = true;
        hintRoutine?.Stop();
        prev.FadeTo(0, duration).OnDone(() => mainCanvasGroup.FadeTo(0, duration).OnDone(() =>
        {
            OnHintComplete?.Invoke();
            Hide();
        }));
    }

    public void Hide() => Node.IsOn = false;

    private static void AddTo(GamePlaySceneController scene)
    {
        if (!IsNeeded) return;
        var canvas = new Node(nameof(UITutorialFlow), scene.Node).Add<Canvas>(static it => it.Order = Order);
        var flow = canvas.Node.AddBox("Hints").PlaceMiddle(Anchor.Middle, 0, -60, 1000, 300).With<UITutorialFlow>(static it => it.Lay());
        flow.Hide();
        scene.coreGamePlay.OnGameSetUp += () => flow.Show(null);
        // Whoever plays already knows enough, and the words would lie over the tiles.
        scene.coreGamePlay.OnGameFirstStart += flow.Hide;
    }

    private void Lay()
    {
        var box = this.Box();
        mainCanvasGroup = box.With<Group>();
        box.AddBox("Mascot").PlaceMiddle(Anchor.Left, 130, 0, 220, 220).AddArt("mascot/happy");
        var bubble = box.AddBox("Words").Fill(260, 40, 0, 40);
        bubble.AddArt("ui/tooltip-body").IsTarget = true;
        bubble.Tappable(OnSkipTap);
        foreach (var words in hints)
        {
            var phase = bubble.AddBox("Phase").Fill(44, 24, 44, 24);
            phase.AddWords(words, TypeScale.Text.Centred().Bold(), Palette.Panel);
            listPhaseCanvasGroup.Add(phase.With<Group>());
            listPhaseAudio.Add(phase.Node.Add<AudioSource>(static voice => voice.Clip = SoundBank.Get("levelPopUp")));
            phase.Node.IsOn = false;
        }
    }

    private void Begin(int phase, float delay, Action? onDone = null) => listPhaseCanvasGroup[phase].FadeTo(1, duration).Delay(delay).OnDone(() =>
    {
        if (phase == currentPhase && Node.IsVisible) listPhaseAudio[phase].Play();
        onDone?.Invoke();
    });

    /// <summary>Later hints stay a little longer.</summary>
    private IEnumerator GoThrough()
    {
        yield return Wait.Seconds((float)(listPhaseAudio[currentPhase].Clip?.Length ?? 0) + 1 + currentPhase);
        hintRoutine = null;
        OnSkipTap();
    }
}
