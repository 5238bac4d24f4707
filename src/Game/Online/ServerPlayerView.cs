namespace Game.Online;

/// <summary>A player of the running battle, as the server tells of them.</summary>
public partial class ServerPlayerView
{
    public string sid = "";
    public string user_name = "";
    public int score;
}
