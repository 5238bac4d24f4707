using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Onboarding;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Onboarding;

public sealed class SurveyTests : IDisposable
{
    private const string Survey = """
        {"empty":{"enable":true,"showPerSession":1,"showPerDay":1,"maxShow":3,"locations":["home"]},
         "taste":{"enable":true,"showPerSession":5,"showPerDay":1,"maxShow":3,"title":"Taste","locations":["home"],
                  "questions":[{"content":"Q1","choiceType":"several","options":"a,b,c"},{"content":"Q2","choiceType":"free"}]}}
        """;

    private readonly SceneRig rig = new();
    private readonly List<(string Name, IReadOnlyDictionary<string, object?> Values)> sent = [];

    public SurveyTests()
    {
        GlobalService.Instance.Device = new DeviceTime(new DateTime(2025, 1, 1, 12, 0, 0));
        ConfigManager.Instance.configsFrb!.surveyConditions = Survey;
        SurveyController.Start();
        AnalyticsHelper.Sent += Hear;
    }

    private static int Counter => Preferences.GetInt("PREF_SURVEYtaste");

    public void Dispose()
    {
        AnalyticsHelper.Sent -= Hear;
        rig.Dispose();
    }

    [Fact]
    public void One_tap_answers_the_question_for_more_music()
    {
        SceneManager.Instance.OpenPopup(Scenes.SurvayPopUp);
        rig.Seconds(1);
        rig.Press(SceneTree.Find<SurveyPopup>()!.Node, "578");
        rig.Seconds(1);
        sent.Single(static it => it.Name == "survey_popular_content").Values["option"].ShouldBe("Classical pieces");
        SV_Root.Instance.HavePopup().ShouldBeFalse();
    }

    [Fact]
    public void A_survey_that_was_sent_has_been_shown_for_the_last_time()
    {
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        rig.Until(static () => SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3, "home");
        rig.Seconds(2);
        SurveyController.CheckShowSurvey();
        Counter.ShouldBe(500100011);
        var popup = SceneTree.Find<SurveyPaymentPopup>()!;
        rig.Seconds(1.5);
        rig.Press(popup.Node, "Option2");
        rig.Press(popup.Node, "Option0");
        rig.Press(popup.Node, "Send");
        rig.Seconds(1);
        popup.Node.GetBelow<TextField>()!.Text = new string('x', 150);
        rig.Press(popup.Node, "Send");

        Counter.ShouldBe(500100031);
        var answers = sent.Single(static it => it.Name == "popup_survey_send").Values;
        (answers["answer_1"], answers["answer_2"]).ShouldBe(("Q1;several;a_c", "Q2;free;other"));
        ((string)answers["answer_2_other"]!).Length.ShouldBe(100);
        var isDue = true;
        SurveyController.CheckShowSurvey(() => isDue = false);
        isDue.ShouldBeFalse();
    }

    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    public void Times_are_reported_in_whole_seconds(float seconds, int expected)
    {
        var answers = new SurveyAnswers(new ConfigSurveyItem { questions = [new SurveyQuestion()] });
        answers.Spend(0, seconds);
        answers.Keep(0, "", "");
        answers.Report(withAnswers: true)["answer_1_time"].ShouldBe(expected);
    }

    private void Hear(string name, IReadOnlyDictionary<string, object?> values) => sent.Add((name, values));
}
