using System.Collections;
using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Motions;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Teaches the game before the first song, and slides before the first song that has some.</summary>
/// <remarks>The helping hand after a miss is in TutorialImprov.Hands.cs.</remarks>
public partial class TutorialImprov : Component
{
    public const string MAIN_SHOWN = "main_gameplay_tutorial_popup_shown", MAIN_CLOSE = "main_gameplay_tutorial_popup_close";
    public const string SLIDE_SHOWN = "slider_tutorial_popup_shown", SLIDE_CLOSE = "slider_tutorial_popup_close";
    public const string REVIVE_SHOWN = "free_revive_tutorial_shown", REVIVE_CLOSE = "free_revive_tutorial_close";

    private const int SlideCard = 1;

    public MotionPlayer _animator = null!;
    public Box _bg = null!;
    public Box _gotText = null!;
    public Label _tutText1 = null!, _tutText2 = null!;
    /// <summary>Shows the cards of companion and big tiles.</summary>
    public MusicalizationTut? others;
    /// <summary>Seconds for which the card stays at least.</summary>
    public float timeForClose = 1.5f;

    private Routine? _autoCloseCor;
    private Action? _cbAfterClose;
    private int _tutState;
    private bool _okToClose;

    /// <summary>A card waits to be closed.</summary>
    public bool IsShown => _bg.Node.IsVisible;

    private static string SongName => GlobalService.Instance.CurrentSongPlay?.songName ?? "";

    /// <param name="tutState">0 for the game itself, 1 to 3 for the tiles that <see cref="MusicalizationTut"/> explains.</param>
    public void ShowTut(int tutState, Action? cbAction)
    {
        if (tutState > SlideCard && others != null)
        {
            others.ShowTut(tutState, cbAction);
            return;
        }
        _bg.Node.IsOn = true;
        _tutState = tutState;
        _animator.Node.IsOn = true;
        _tutText1.Node.IsOn = true;
        _tutText2.Text = Localization.Get("Lesson.Hold");
        if (tutState == SlideCard)
        {
            MusicalizationTut.Remember(SlideCard);
            _animator.Trigger("Slider");
            Log(SLIDE_SHOWN, "song_name", SongName);
            _tutText1.Text = Localization.Get("1340");
        }
        else
        {
            _animator.Trigger("Gameplay");
            Log(MAIN_SHOWN);
            _tutText1.Text = Localization.Get("1339");
        }
        _okToClose = false;
        _gotText.Node.IsOn = false;
        _autoCloseCor?.Stop();
        _autoCloseCor = Run(AllowClosing());
        _cbAfterClose = cbAction;
    }

    public void OnCloseClick()
    {
        if (!_okToClose) return;
        _okToClose = false;
        _autoCloseCor?.Stop();
        if (_tutState == SlideCard) Log(SLIDE_CLOSE, "song_name", SongName);
        else Log(MAIN_CLOSE);
        _animator.Node.IsOn = _bg.Node.IsOn = _tutText1.Node.IsOn = _gotText.Node.IsOn = _leftHand.IsOn = _rightHand.IsOn = false;
        _cbAfterClose?.Invoke();
    }

    protected override void Enabled()
    {
        GamePlayCore.Instance.OnAudioResume -= OnAudioResume;
        GamePlayCore.Instance.OnAudioResume += OnAudioResume;
        GamePlayCore.Instance.OnEndGame -= HideHint;
        GamePlayCore.Instance.OnEndGame += HideHint;
    }

    protected override void Disabled()
    {
        if (GamePlayCore.GetInstance(false) is not { } engine) return;
        engine.OnAudioResume -= OnAudioResume;
        engine.OnEndGame -= HideHint;
    }

    private IEnumerator AllowClosing()
    {
        yield return Wait.RealSeconds(timeForClose);
        _okToClose = true;
        LessonCard.ShowGotIt(_gotText.Node);
    }

    /// <summary>Reports an event with the number of times that it came, and counts it.</summary>
    private static void Log(string name, params object[] more)
    {
        var count = AnalyticsHelper.GetAccumulatedCount(name);
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, ["accumulated_count", count, .. more]);
        AnalyticsHelper.SetAccummulatedCount(name, count + 1);
    }
}
