using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Lets a new player choose the first song by what they like to hear, where the configuration wants that. Else the first song begins at once.</summary>
public sealed class OnBoardingUGUI : SSController
{
    /// <summary>Takes new players here before their first song.</summary>
    public static void Start() => FirstScreen.Claim(static () =>
    {
        if (PlayerDataService.Instance.isTutorialDone || ConfigManager.Instance.configsFrb?.TutorialFlow is not { genreSelect: true }) return false;
        SceneManager.Instance.OpenScene(Scenes.OnBoarding);
        return true;
    }, beforeLesson: true);

    public override void OnSet(object? data)
    {
        base.OnSet(data);
        var hub = GlobalService.Instance;
        hub.detailedSongLocation = hub.GetDetailSongLoc(0, "tutorial");
        AnalyticsHelper.Instance.LogOnBoarding("Wellcome Scene");
    }

    public override void OnKeyBack() => SceneManager.Instance.QuitGame();

    [SceneTemplate(nameof(Scenes.OnBoarding))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<OnBoardingUGUI>(scene);
        TutorialOnboarding.Build(Page.Build(root, "Genre.Title"));
    }
}
