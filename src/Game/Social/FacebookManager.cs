using Game.Config;

namespace Game.Social;

/// <summary>The player's session at the social network. None begins while the local configuration has the network switched off.</summary>
public partial class FacebookManager
{
    private static FacebookManager? instance;
    private string? userId;

    public static FacebookManager Instance => instance ??= new FacebookManager();

    /// <summary>Who is signed in; empty for nobody.</summary>
    public string UserID => IsLogin() ? userId! : "";

    public bool IsLogin() => userId != null && ConfigManager.Instance.configs is { ENABLE_FACEBOOK: true };

    public void FBLogout() => userId = null;

    /// <summary>The network has let somebody in.</summary>
    internal void SignedIn(string id) => userId = id;
}
