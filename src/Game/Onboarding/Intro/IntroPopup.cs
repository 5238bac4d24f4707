using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Music;
using Stage.Device;
using Stage.Frame;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>
/// A few pages that introduce the game, one of them to pick favourite artists. As it is set up, it hands over to the
/// welcome as soon as it opens; the pages come when a welcome survey says that it is done.
/// </summary>
public sealed partial class IntroPopup : SSController
{
    private const string ArtistPage = "ChooseArtist";
    private const float PageSeconds = 0.5f, SlideSeconds = 0.4f, SlideDelay = 0.2f;

    private SnapScrollView snapScrollView = null!;
    private SingerList singerList = null!;
    private List<string> activePages = [];
    private double timePageChanged;
    private int currentScreen, lastScreen = -1;

    /// <summary>The last touch was a swipe, and no tap on the button that it ended on.</summary>
    private bool isDragged;

    /// <summary>Which pages there are, and whether a favourite must be picked, is one text of an A/B test: "1:page:page".</summary>
    private static string[] Option => AbtestController.Instance.GetOptionAb(ABName.AB_CHOOSE_ARTIST) < 0
        ? []
        : AbtestController.Instance.GetDataOptionAb(ABName.AB_CHOOSE_ARTIST).Trim().Split(':');

    private static bool IsForcePickSinger => Option is [{ Length: > 0 } flag, ..] && flag[0] != '0';

    public override void OnKeyBack() => BtnPrevious_Click();

    /// <summary>Goes on to the welcome.</summary>
    public override void OnClose()
    {
        base.OnClose();
        if (ConfigManager.Instance.configsFrb?.TutorialFlow is not { genreSelect: true }) MenuMusic.Instance.ResetIntro();
        if (Permissions.IsGranted("storage")) GoOn();
        else Permissions.Request("storage", static _ => GoOn());

        static void GoOn()
        {
            Preferences.FlushAside();
            SceneManager.Instance.OpenScene(Scenes.OnBoarding);
        }
    }

    public void BtnNext_Click()
    {
        if (isDragged)
        {
            isDragged = false;
            return;
        }
        if (currentScreen + 1 >= activePages.Count) return;
        if (CanNextPage(activePages[currentScreen])) snapScrollView.SetPage(++currentScreen, PageSeconds);
        else Toast.Show("765");
    }

    public void BtnPrevious_Click()
    {
        if (currentScreen > 0) snapScrollView.SetPage(--currentScreen, PageSeconds);
    }

    public void ButtonSkip_OnClick() => snapScrollView.SetPage(Math.Max(0, activePages.Count - 1), 0);

    protected override void Enabled()
    {
        base.Enabled();
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.catalogue_intro;
        this.Hear(MessageBusType.DoneWelcomeInappSurvey, OnDoneWelcomeSurvey);
        SmoothSwichScene.Show(false, 0.2f);
        if (SplashSceneUGUI.me is { } splash) splash.Node.Destroy();
    }

    protected override void Started()
    {
        base.Started();
        timePageChanged = Time.RealNow;
        MenuMusic.Instance.InIntro = false;
        subIntroCanvas.Node.IsOn = false;
        OnClose();
    }

    private void OnDoneWelcomeSurvey(Message message)
    {
        subIntroCanvas.Node.IsOn = true;
        Setup();
        var place = subIntroCanvas.Position;
        subIntroCanvas.Position = place with { X = place.X + subIntroCanvas.Width };
        subIntroCanvas.MoveTo(place, SlideSeconds).Ease(Stage.Tweens.Ease.OutQuad).Delay(SlideDelay);
    }

    private void Setup()
    {
        activePages = [.. Option.Skip(1)];
        dots.SetUp(activePages.Count);
        currentScreen = 0;
        snapScrollView.Init(activePages);
        onPageChanged(0);
    }

    private bool CanNextPage(string name) => name != ArtistPage || !IsForcePickSinger || singerList.NumberOfPickedItem > 0;

    private void onPageChanged(int index)
    {
        AnalyticsHelper.Instance.LogEventSubCataShow(index + 1, (float)(Time.RealNow - timePageChanged));
        timePageChanged = Time.RealNow;
        ShowNext(CanNextPage(activePages.ElementAtOrDefault(index) ?? ""));
        currentScreen = index;
        dots.ShowIndicator(index);
        if (index + 1 > lastScreen) Haptics.Play(HapticType.MediumImpact);
        lastScreen = index + 1;
    }

    /// <summary>The way on fades while the last page comes in.</summary>
    private void onProgessChanged(float progress)
    {
        if (activePages.Count < 2) return;
        var gone = Math.Clamp(progress - (activePages.Count - 2), 0, 1);
        navigation.Alpha = 1 - gone;
        next.Node.IsOn = gone < 1;
    }

    private void OnSingerItemSelected(SingerItem item)
    {
        if (IsForcePickSinger) ShowNext(singerList.NumberOfPickedItem > 0);
    }

    private void ShowNext(bool isAllowed)
    {
        snapScrollView.allowNext = isAllowed;
        next.Show("683", isAllowed ? ButtonLook.Primary : ButtonLook.Quiet);
    }
}
