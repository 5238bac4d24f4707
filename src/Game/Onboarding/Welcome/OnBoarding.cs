using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Greets a new player by the name of the first song and plays it. The first start leads to the choice of music instead; the list of screens opens this one.</summary>
public sealed class OnBoarding : SSController
{
    public const string SceneName = "WelcomeScene";

    private readonly FirstSongStart first = new("onboarding");
    private Label lbNameSong = null!;
    private Box hello = null!, welcome = null!, play = null!;

    /// <summary>The song to play; none while the list is empty.</summary>
    private ConfigSongDataItem? m;

    public override void OnKeyBack() => SceneManager.Instance.QuitGame();

    public override void OnEnableFS()
    {
        base.OnEnableFS();
        AnalyticsHelper.Instance.LogOnBoarding("Wellcome Scene");
        m = FirstSongStart.Song;
        lbNameSong.Say(m == null ? "1072" : Words.Plain(m.songName));
        play.Node.IsOn = m != null;
        SmoothSwichScene.Show(false, 0.2f);
        AbOp0();
    }

    /// <summary>The greeting comes and goes, then the invitation.</summary>
    public void AbOp0() => Run(Greet());

    public void PlaySong() => first.PlaySong(PlaySongActive);

    public void PlaySongActive()
    {
        if (m == null || GlobalService.Instance.CheckConditionPlaySongWithJapan()) return;
        first.Report("FN Permission End");
        first.Open(m, m.ActionPhase);
        first.Report("FN Tutorial Call Move GP");
    }

    [SceneTemplate(SceneName)]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<OnBoarding>(scene);
        var controller = root.Get<OnBoarding>()!;
        var page = Page.Build(root);
        controller.hello = page.Room.AddBox("Hello").PlaceMiddle(Anchor.Middle, 0, 260, 900, 120);
        controller.hello.AddWords("SURVEY_DEMO_WELCOME_GENERAL_SHORT_02", TypeScale.Headline.Centred());
        controller.welcome = page.Room.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 0, 900, 200);
        controller.welcome.AddBox("Words").FillTop(60).AddWords("SURVEY_DEMO_SONG_PROMPT_09", TypeScale.Text.Centred(), Palette.QuietText);
        controller.lbNameSong = controller.welcome.AddBox("Name").FillBottom(110).AddLine("", TypeScale.Headline.Centred());
        controller.play = page.AddAnswer("31", controller.PlaySong, ButtonLook.Gold).Box;
    }

    private IEnumerator Greet()
    {
        welcome.Node.IsOn = false;
        hello.Node.IsOn = true;
        hello.Enter();
        yield return Wait.Seconds(2.5);
        hello.Leave();
        yield return Wait.Seconds(0.3);
        welcome.Node.IsOn = true;
        welcome.Enter();
    }
}
