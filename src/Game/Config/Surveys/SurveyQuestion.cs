namespace Game.Config;

/// <summary>One page of a survey.</summary>
public class SurveyQuestion
{
    public string content = "";

    /// <summary>"free" for a text, "only" for one option, anything else for several.</summary>
    public string choiceType = "";

    /// <summary>The options with commas between them: each is its text's key, and what is reported for it.</summary>
    public string options = "";

    /// <summary>Offers a text field beside the options.</summary>
    public bool otherAnswer;

    public bool optional;
}
