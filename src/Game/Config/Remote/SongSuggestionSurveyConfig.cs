namespace Game.Config;

/// <summary>The survey about suggested songs.</summary>
public class SongSuggestionSurveyConfig
{
    public bool enable;
    public bool must_show;
    public int song_start;
    public string title1 = "";
    public string title2 = "";
    public List<string> option1 = [];
    public List<string> option2 = [];
}
