using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.App;

/// <summary>The first screen: shows how far the start is, then leads a new player into the first song and everyone else home.</summary>
public sealed class SplashSceneUGUI : SSController
{
    private const string MusicOfTheme = "DEFAULT";

    private Progress progressBar = null!;
    private Label lbMessage = null!;
    private Node retryButton = null!;

    /// <summary>The splash, until the screen that follows it has come.</summary>
    public static SplashSceneUGUI? me { get; private set; }

    public void Initialize()
    {
        lbMessage.Node.IsOn = false;
        retryButton.IsOn = false;
        progressBar.Node.IsOn = true;
    }

    public void CalculateLoadingProgress() => UpdateLoadingPercent(GameInitializer.dataProgress);

    public void UpdateLoadingPercent(float value) => progressBar.ShowPart(Math.Clamp(value, 0, 1));

    public void ShowMessage(string text)
    {
        lbMessage.Text = text;
        lbMessage.Node.IsOn = true;
        progressBar.Node.IsOn = false;
    }

    public void ShowRetryButton() => retryButton.IsOn = true;

    /// <summary>The start is over.</summary>
    public void EnterGame()
    {
        var isNew = GlobalService.Instance.IsNewUser();
        if (isNew) Preferences.SetInt(ProfileKeys.SongStarts, 0);
        CheckSession();
        if (isNew)
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("FN New User");
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Loading End");
            AnalyticsHelper.Instance.DelayLog("FN Game Start");
        }
        SceneManager.Instance.LoadMenuFirst();
        CheckAndGoTutorial();
    }

    /// <summary>Nothing returns to the splash.</summary>
    public override void OnKeyBack() { }

    protected override void Created()
    {
        base.Created();
        me = this;
    }

    protected override void Destroyed() => me = null;

    /// <summary>A visit begins anew when the last one is long enough ago.</summary>
    private static void CheckSession()
    {
        var now = (long)(DateTime.Now - DateTime.UnixEpoch).TotalSeconds;
        _ = long.TryParse(Preferences.GetText(PreferenceKeys.SessionTime, "0"), out var before);
        // A clock that was set back tells nothing of how long ago it was.
        if (before >= 1 && now >= before && now - before < (ConfigManager.Instance.configs?.sessionTime ?? 30) * 60) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("game started");
        Preferences.SetText(PreferenceKeys.SessionTime, now.ToString());
    }

    private void CheckAndGoTutorial()
    {
        var isNewPlayer = !PlayerDataService.Instance.isTutorialDone;
        if (FirstScreen.Open(isNewPlayer))
        {
            // Some open a message and no screen: the bar would stay behind it.
            progressBar.Node.IsOn = false;
            return;
        }
        if (isNewPlayer && ConfigManager.Instance.configTutorialSongData?.records.FirstOrDefault() is { } first)
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Permission End", "from", "onboarding");
            AnalyticsHelper.Instance.LogOnBoarding("Play Song");
            Preferences.SetInt(PreferenceKeys.Onboarding, 1);
            GlobalService.Instance.SetSongToPlay(first, MusicOfTheme, GAME_PLAY_MODE.NORMAL, "", "");
            SceneManager.Instance.OpenScene(Scenes.GamePlay);
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Tutorial Call Move GP", "from", "onboarding");
            return;
        }
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
    }

    [SceneTemplate(nameof(Scenes.SplashScreen))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<SplashSceneUGUI>(scene);
        var splash = root.Get<SplashSceneUGUI>()!;
        root.Add<Canvas>();
        splash.progressBar = root.AddPart<Progress>().At(Anchor.Bottom, 0, 260).Wide(560);
        splash.lbMessage = root.AddBox("Message").PlaceMiddle(Anchor.Bottom, 0, 420, 860, 160).AddLabel("", TypeScale.Text with { Align = Stage.Drawing.TextAlign.Center });
        var retry = root.AddPart<ActionButton>().At(Anchor.Bottom, 0, 260).Wide(560);
        retry.Show("Startup.Retry", ButtonLook.Primary).OnClick(static () => SceneTree.Find<GameInitializer>()?.RetryLastInitialization());
        splash.retryButton = retry.Node;
        splash.Initialize();
        GameInitializer.Begin(splash);
    }
}
