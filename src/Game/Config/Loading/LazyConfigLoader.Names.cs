using Stage.Storage;

namespace Game.Config;

// Where a published text is, and the name of its copy here.
public partial class LazyConfigLoader
{
    private const string IllegalInNames = "/\\:*?\"<>|";

    /// <summary>The address for a country: that of the player's test first, then the country's own, then the fallback.</summary>
    public static string GetLinkConfigByCountry(string countryCode, ABName abTestName, LinkConfig? countryConfig, string defaultURL)
    {
        var tested = abTestName == ABName.NONE ? "" : AbtestController.Instance.GetDataOptionAb(abTestName);
        return tested.Length > 0 ? tested : countryConfig?.GetDataWithCoutryCode(countryCode)?.url ?? defaultURL;
    }

    /// <summary>The cached copy's name: the last part of the address and the version. Nothing in an address can lead out of the folder.</summary>
    public static string GetLocalFileName(string url, string version)
    {
        var name = Helpers.GetFileNameInUrl(url, version);
        return string.Concat(name.Select(static letter => char.IsControl(letter) || IllegalInNames.Contains(letter) ? '_' : letter)).TrimStart('.');
    }

    /// <summary>The cached text of that name, else the one that came with the game, which then becomes the cached one.</summary>
    public static string? GetLocalData(string nameFile, string GM_Name)
    {
        var name = nameFile.Replace(".txt", "");
        if (FileUtilities.IsFileExist(name))
        {
            if (GenericSaveLoad.GetStringFromFile(name) is { Length: > 0 } cached) return cached;
            LogV2.LogWarning("Invalid local cached data: " + name);
        }

        Preferences.SetText(GM_Name, name);
        if (ShippedTables.Text(name) is not { } shipped) return null;
        if (shipped.Length > 0)
        {
            GenericSaveLoad.SaveTextToFile(shipped, name);
            return shipped;
        }
        LogV2.LogWarning("Invalid embed data in Resources: " + name);
        return null;
    }
}
