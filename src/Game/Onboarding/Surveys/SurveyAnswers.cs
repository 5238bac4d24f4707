using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>What a player has answered so far, how long each page took, and how both are reported.</summary>
internal sealed class SurveyAnswers(ConfigSurveyItem survey)
{
    private const int LongestText = 100;

    private readonly List<(string Chosen, string Text)> pages = [];
    private readonly float[] time = new float[survey.questions.Count];

    /// <summary>Days since the run before this one.</summary>
    private static int SessionDay => PlayerDataService.Instance.install_day_0h - Preferences.GetInt(ProfileKeys.LastSessionDay);

    public void Spend(int page, float seconds) => time[page] += seconds;

    /// <param name="chosen">The codes of the options, joined by "_".</param>
    public void Keep(int page, string chosen, string text)
    {
        if (page < pages.Count) pages[page] = (chosen, text);
        else pages.Add((chosen, text));
    }

    public (string Chosen, string Text)? Of(int page) => page < pages.Count ? pages[page] : null;

    public Dictionary<string, object?> Report(bool withAnswers = false)
    {
        var values = new Dictionary<string, object?> { ["name"] = survey.name, ["session_day"] = SessionDay };
        for (var i = 0; withAnswers && i < pages.Count; i++)
        {
            var (question, (chosen, text), key) = (survey.questions[i], pages[i], $"answer_{i + 1}");
            var answer = $"{question.content};{question.choiceType};{chosen}".TrimEnd(';');
            values[key] = text.Length > 0 ? answer + ";other" : answer;
            if (text.Length > 0) values[key + "_other"] = text[..Math.Min(text.Length, LongestText)];
            values[key + "_time"] = (int)Math.Round(time[i]);
        }
        return values;
    }

    public Dictionary<string, object?> ReportQuestions()
    {
        var values = Report();
        for (var i = 0; i < survey.questions.Count; i++) values[$"question_{i + 1}"] = $"{survey.questions[i].content};{survey.questions[i].choiceType}";
        return values;
    }
}
