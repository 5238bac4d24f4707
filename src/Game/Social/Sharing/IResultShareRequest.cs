namespace Game.Social;

/// <summary>A picture that a share service has made.</summary>
public sealed class IResultShareRequest
{
    public string image = "", link = "", title = "", description = "";
}
