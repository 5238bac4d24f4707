/*
 * Checks a pasted JSON document for service keys and tells for each whether it is there. Draw
 * parses the text anew each time, so the result follows every edit, and passes the configuration
 * to Look. Only names and yes or no come back from there, so no key reaches the list of results.
 */
namespace Game.DevTools;

/// <summary>Looks through a document of service keys for those that a platform lacks. It keeps no key, and shows none.</summary>
public sealed class ServiceKeysPanel : ToolPanel
{
    private string document = "";

    public override string Title => "Service keys";

    /// <summary>
    /// Drops the pasted keys as soon as the panel is hidden.
    /// </summary>
    public override void Hidden() => document = "";

    public override void Draw(Gui gui)
    {
        gui.Field("The document as JSON", ref document, 14);
        if (document.Length == 0) return;
        if (JsonMapper.ReadOr<PMP?>(document, static () => null) is not { } keys) gui.Text("This is no such document.", Palette.Gold);
        else
            foreach (var (name, isThere) in Look(keys.service_config)) gui.Text($"{name}: {(isThere ? "there" : "missing")}", isThere ? Palette.Mint : Palette.Gold);
    }

    /// <summary>
    /// Three services are checked once per platform, the last two once in all. The names of
    /// PMPPlatform are compared with the document's text exactly, so "Android" does not count as
    /// "android". An entry with an empty key counts as missing.
    /// </summary>
    internal static IEnumerable<(string Name, bool IsThere)> Look(PMP.PMPServiceConfig keys)
    {
        foreach (var platform in Enum.GetNames<PMP.PMPPlatform>())
        {
            yield return ($"appsflyer, {platform}", keys.appsflyer.Exists(it => it.platform == platform && it.dev_key.Length > 0));
            yield return ($"iron_source, {platform}", keys.iron_source.Exists(it => it.platform == platform && it.dev_key.Length > 0));
            yield return ($"firebase, {platform}", keys.firebase.Exists(it => it.platform == platform && it.content.Length > 0));
        }
        yield return ("event_gateway", keys.event_gateway.secret_key.Length > 0);
        yield return ("zel_passport", keys.zel_passport.app_secret.Length > 0);
    }
}
