using System.Collections;
using Stage.Routines;
using Stage.Storage;
using Stage.Web;

namespace Game.Config;

// How a step runs: get its text, wait for its turn, parse, install. A step always ends, whatever the network does.
public partial class LazyConfigLoader
{
    /// <summary>A song list, parsed over several frames. When nothing published will do, the shipped list takes its place.</summary>
    private IEnumerator LoadSongs(StepConfig step, string sourceKey, string shippedList, Action<ConfigSongData> install)
    {
        step.urlData = GetLocalData(step.localName, sourceKey);
        step.isLocal = step.urlData != null;
        if (!step.isLocal) yield return Download(step);
        step.isDownloaded = true;

        yield return Wait.Until(() => IsStartLazyLoading && !isBusyParse);
        isBusyParse = true;
        var table = new ConfigSongData();
        var isGood = false;
        if (step.urlData != null)
        {
            yield return table.ManualParseDataSequence(step.urlData, ok => isGood = ok);
            if (isGood) GenericSaveLoad.SaveTextToFile(step.urlData, step.localName);
            else LogV2.LogError("Fail to parse Configdata");
        }
        if (!isGood)
        {
            // A damaged copy would stand in the way of the published list at every start.
            if (step.isLocal) FileUtilities.DeleteFile(step.localName);
            table = new ConfigSongData();
            yield return table.ManualParseDataSequence(ShippedTables.Text(shippedList), ok => isGood = ok);
        }
        isBusyParse = false;
        Finish(step, () => { if (isGood) install(table); });
    }

    /// <summary>A table. One that does not parse is fetched once more, then the shipped one is tried; after that the old table stays.</summary>
    private IEnumerator LoadTable(StepConfig step, string shippedName, Func<string, bool> parse)
    {
        if (Preferences.GetInt(step.versionNamePref, -1) == step.versionID) step.urlData = GenericSaveLoad.GetStringFromFile(step.localName);
        step.isLocal = !string.IsNullOrEmpty(step.urlData);
        if (!step.isLocal) yield return Download(step);
        step.isDownloaded = true;

        yield return Wait.Until(() => IsStartLazyLoading && !isBusyParse);
        isBusyParse = true;
        var isGood = Parse(step, parse);
        if (!isGood && step.urlData != null)
        {
            yield return Download(step);
            isGood = Parse(step, parse);
        }
        if (!isGood)
        {
            LogV2.LogError($"Could not re download and reparse data, escape here, {step.StepName} url {step.configURL}");
            // An older copy is better than none.
            _ = ParseText(GenericSaveLoad.GetStringFromFile(step.localName), parse) || ParseText(ShippedTables.Text(shippedName), parse);
        }
        isBusyParse = false;
        Finish(step, null);
    }

    private static bool Parse(StepConfig step, Func<string, bool> parse)
    {
        if (!ParseText(step.urlData, parse)) return false;
        if (!step.isLocal)
        {
            GenericSaveLoad.SaveTextToFile(step.urlData, step.localName);
            Preferences.SetInt(step.versionNamePref, step.versionID);
        }
        LogV2.Log("Finish Parse: " + step.StepName);
        return true;
    }

    /// <summary>Whatever goes wrong counts as a text that does not parse: the load must end.</summary>
    private static bool ParseText(string? text, Func<string, bool> parse)
    {
        try
        {
            return !string.IsNullOrEmpty(text) && parse(text);
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
            return false;
        }
    }

    private static void Finish(StepConfig step, Action? install)
    {
        try
        {
            install?.Invoke();
        }
        finally
        {
            step.isParsed = true;
        }
    }

    /// <summary>Fetches the text; none when that fails, or when the address has no host to ask.</summary>
    private static IEnumerator Download(StepConfig step)
    {
        step.isLocal = false;
        step.urlData = null;
        var address = ContentDelivery.Url(step.configURL);
        if (!address.Contains("://")) yield break;
        using var request = WebRequest.Get(address).Send();
        while (!request.IsOver) yield return null;
        if (request.Error == null) step.urlData = request.Text;
        else LogV2.LogWarning(LogV2Type.LOG_CONFIG, $"{step.StepName}: {request.Error}");
    }
}
