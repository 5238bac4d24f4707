using Stage.Storage;

namespace Game.App;

/// <summary>The base paths of every request that brings none of its own.</summary>
public sealed class R2_URLConfig : R2_CustomURL
{
    private static bool loggedDefaultWebPath;

    public override string GetBasePath(R2_AssetLocation location)
    {
        var path = base.GetBasePath(location);
        if (location == R2_AssetLocation.Local)
            return ValidateURL(AppFolders.Data + "/" + path);
        if (path.Length > 0)
            return ValidateURL(path);
        if (location == R2_AssetLocation.Web && !loggedDefaultWebPath)
        {
            loggedDefaultWebPath = true;
            LogV2.LogWarning("Default Web path not configured, you wont' be able to load resources from the web using relative links");
        }
        return "";
    }

    /// <summary>With forward slashes, one of them at the end.</summary>
    public static string ValidateURL(string url)
    {
        url = url.Replace('\\', '/').Trim();
        return url.EndsWith('/') ? url : url + "/";
    }
}
