using Game.App;
using Game.Profile;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Storage;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Greets a new player over the older menu and leads to the first song.</summary>
public sealed class TutorialScreenShot : SingletonMonoDontDestroy<TutorialScreenShot>
{
    private const string CancelledKey = "tutorial2";

    /// <summary>Brings the logo in, with the event that the background has come.</summary>
    public MotionPlayer? logoFadeInTween;
    public Node? depthmaskControler;
    public Label? lblHello, lblcotans;
    public Group? groupBtn;
    public Image? button;
    public float timetmp = 2;

    public event Action? onShowMeStartGame;

    /// <summary>The background stands: the words appear one after the other, then the buttons.</summary>
    public void OnBackgroundShown()
    {
        var steps = new Sequence(this);
        if (lblHello != null) steps.Then(lblHello.FadeTo(1, timetmp - 0.5f));
        if (lblcotans != null) steps.Then(lblcotans.FadeTo(1, timetmp));
        if (groupBtn != null) steps.Then(groupBtn.FadeTo(1, timetmp));
        steps.Call(() =>
        {
            if (button != null) button.Alpha = 1;
        }).RealTime();
    }

    public void Close()
    {
        SceneManager.Instance.SetMenuState(MainMenuState.HideAll);
        Node.IsOn = false;
        onShowMeStartGame?.Invoke();
    }

    public void Cancel()
    {
        Preferences.SetInt(CancelledKey, 1);
        GlobalService.Instance.playmode = GAME_PLAY_MODE.NORMAL;
        Node.IsOn = false;
    }

    protected override void Enabled()
    {
        if (lblHello != null) lblHello.Alpha = 0;
        if (lblcotans != null) lblcotans.Alpha = 0;
        if (groupBtn != null) groupBtn.Alpha = 0;
        if (logoFadeInTween is not { } logo || !logo.Has("FadeIn"))
        {
            OnBackgroundShown();
            return;
        }
        logo.Ended -= OnLogoShown;
        logo.Ended += OnLogoShown;
        logo.Play("FadeIn");
    }

    protected override void Started() => SceneManager.Instance.LoadMenu();

    protected override void Disabled() => Tween.Stop(this);

    private void OnLogoShown(string motion) => OnBackgroundShown();
}
