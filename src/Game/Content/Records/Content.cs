namespace Game.Content;

/// <summary>One file of a song or an artist.</summary>
public sealed class Content
{
    public string id = "";
    public string name = "";

    /// <summary>Below the media address that the service told.</summary>
    public string content_url = "";

    public string file_type = "";
    public string content_type = "";

    /// <summary>What the file is for.</summary>
    public string slot_id = "";
}
