namespace Game.Config;

/// <summary>A pop-up of the maker's own: a message, a picture and where it leads.</summary>
public class AdsPopUpModel
{
    public string message = "";
    public string imageUrl = "";
    public string linkUrl = "";
}
