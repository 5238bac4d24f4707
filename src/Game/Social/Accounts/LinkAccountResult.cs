using Game.Profile;

namespace Game.Social;

/// <summary>Which sign-ins the server knows of, and whose they are.</summary>
public sealed class LinkAccountResult
{
    public int result_code;
    public string extra = "";
    public List<AccountInfo> data = [];
}
