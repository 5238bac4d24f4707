using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Frame;

namespace Game.Onboarding;

/// <summary>A short survey: an introduction where it has one, a question a page, and thanks at the end.</summary>
public sealed partial class SurveyPaymentPopup : SVView
{
    private const string CHOICE_TEXT = "free", CHOICE_ONE = "only", LOC_SEND = "83", LOC_NEXT = "683", LOC_BEGIN = "1096";
    private const char SEPERATOR = ',', SEPERATOR3 = '_';

    private string type = "";
    private Action? ClosePopupCb;
    private ConfigSurveyItem config = new();
    private SurveyAnswers answers = new(new ConfigSurveyItem());

    /// <summary>From 0; -1 is the introduction.</summary>
    private int pageIdx = -1;

    public sealed class NewSurveyData
    {
        /// <summary>The survey's key in the configuration.</summary>
        public string type = "";

        /// <summary>The player closed the survey without sending it.</summary>
        public Action? OnCloseCb;
    }

    private List<SurveyQuestion> questions => config.questions;

    private SurveyQuestion Question => questions[pageIdx];

    public override void OnSet(object? data)
    {
        if (data is not NewSurveyData survey) return;
        (type, ClosePopupCb) = (survey.type, survey.OnCloseCb);
        SurveyController.UpdateCondition(type, false);
        config = SurveyController.GetPopupDataByEnum(type) ?? new ConfigSurveyItem();
        answers = new SurveyAnswers(config);
        pageIdx = string.IsNullOrEmpty(config.intro) ? 0 : -1;
        ShowPage();
        // The first question is not to be sent away with the tap that closed whatever was here before.
        if (pageIdx == 0) main.Button.Interactable = false;
        Log("popup_survey_show", answers.Report());
    }

    public void OnSend()
    {
        if (pageIdx < 0)
        {
            Log("popup_survey_start", answers.ReportQuestions());
            GoTo(0);
            return;
        }
        if (!CanSend) return;
        answers.Keep(pageIdx, Chosen, Text);
        if (pageIdx + 1 < questions.Count) GoTo(pageIdx + 1);
        else Finish();
    }

    public void OnBackClick()
    {
        if (pageIdx > 0) GoTo(pageIdx - 1);
    }

    public override void OnKeyBack()
    {
        if (pageIdx > 0) OnBackClick();
        else OnClose();
    }

    public override void OnClose()
    {
        base.OnClose();
        Log("popup_survey_close", answers.Report(withAnswers: true));
        var closed = ClosePopupCb;
        ClosePopupCb = null;
        closed?.Invoke();
    }

    protected override void Update()
    {
        // Reading the introduction belongs to the first question.
        if (questions.Count > 0) answers.Spend(Math.Max(pageIdx, 0), Time.RealDelta);
    }

    private static void Log(string name, Dictionary<string, object?> values) => AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, values);

    private void Finish()
    {
        Log("popup_survey_send", answers.Report(withAnswers: true));
        SurveyController.UpdateCondition(type, true);
        base.OnClose();
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup, new MessagePopupData
        {
            type = MessagePopupType.Ok,
            title = Localization.Get("800"),
            content = Localization.Get("865"),
        });
    }

    private void GoTo(int page)
    {
        pageIdx = page;
        ShowPage();
        card.Content.Enter();
    }
}
