namespace Game.Core;

/// <summary>One cloud-function server.</summary>
public class ServerInfo
{
    public string serverUrl = "";
    public string applicationID = "";
    public string key = "";
}
