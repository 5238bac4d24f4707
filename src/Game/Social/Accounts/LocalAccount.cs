namespace Game.Social;

/// <summary>An account that was used on this machine.</summary>
public class LocalAccount
{
    public string id = "";
    public string name = "";
    public string avatar = "";
    public string country = "";

    /// <summary>It has a passphrase, and so opens on other machines.</summary>
    public bool is_shared;

    /// <summary>Lets in without a passphrase, here only.</summary>
    public string token = "";

    /// <summary>The server that knows it; empty for the one inside the game.</summary>
    public string server = "";
}
