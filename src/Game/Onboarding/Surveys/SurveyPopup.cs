using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Asks which kind of music players want more of. One tap answers and closes it. Only testers open it, with the command "survey".</summary>
public sealed class SurveyPopup : SVView
{
    private const string Seen = "SurveyPopup";

    private static readonly string[] options = ["577", "578", "579"];

    private Row[] rows = [];

    public override void OnSet(object? data)
    {
        Preferences.SetInt(Seen, 1);
        Preferences.FlushAside();
        // What stands first is chosen more often.
        Random.Shared.Shuffle(rows);
        for (var i = 0; i < rows.Length; i++) rows[i].Node.SiblingIndex = i;
    }

    private void OnToggleOptionsClick(string option)
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("survey_popular_content", "option", Localization.Get(option));
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.SurvayPopUp))]
    private static void Build(Node node) => node.Add<SurveyPopup>(popup =>
    {
        var content = Dialog.Build(node, "Survey.First.Music", popup.OnClose).Content;
        popup.rows = Array.ConvertAll(options, option => content.AddPart<Row>(option).Show(option).OnClick(() => popup.OnToggleOptionsClick(option), hasArrow: false));
    });
}
