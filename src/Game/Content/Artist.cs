namespace Game.Content;

/// <summary>An artist of the content service.</summary>
public partial class Artist
{
    public string id = "";
    public string name = "";
}
