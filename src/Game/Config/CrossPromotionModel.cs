namespace Game.Config;

/// <summary>One of the maker's other games, shown inside this one.</summary>
public class CrossPromotionModel
{
    public string crossname = "";
    public string title = "";
    public string textbtn = "";
    public string subtitle = "";
    public string socialcontext = "";
    public bool enableinandroid;
    public bool enableinios;
    public string iconURL = "";
    public string appstoreURL = "";
    public string googleplayURL = "";
}
