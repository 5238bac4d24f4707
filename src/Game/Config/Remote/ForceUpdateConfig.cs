namespace Game.Config;

/// <summary>The update pop-up.</summary>
public class ForceUpdateConfig
{
    public bool isForceLogin;
    public long versionCodeForce;
    public bool canCloseLogin = true;
    public bool canCloseForceUpdate = true;
    public string exceptBundleId = "com.zelmorin.crag.larkin1";
    public int timesSongPlayedShowPopup = 3;

    /// <summary>The page where the game is updated; a setting of the deployment.</summary>
    public string linkUpdateGame => ConfigManager.Instance.configsFrb?.linkUpdateGame ?? "";
}
