namespace Game.Core;

/// <summary>The cloud-function servers; where they are is a setting.</summary>
public class ServerConfig
{
    public float timeout = 10;
    public List<ServerInfo> serverList = [new() { applicationID = "NC3_V2" }];
}
