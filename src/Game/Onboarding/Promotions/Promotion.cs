using Game.Analytics;
using Game.Config;
using Stage.Device;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Another game of the same makers: its pictures, its page and what is reported about it.</summary>
internal sealed record Promotion(string Banner, string Link, string Clicked, string Title, string Shown)
{
    private const string ClickedKey = "CACHE_CROSS_ITEM_CLICK";
    private const int FewestFields = 5;

    /// <summary>Only those that have a page on the web: there is no use in a card that leads nowhere.</summary>
    public static List<Promotion> All =>
        [.. (ConfigManager.Instance.configsFrb?.crossPromotionStore ?? []).Select(Read).OfType<Promotion>().Where(static it => Browser.IsWebAddress(it.Link))];

    public void Open()
    {
        Browser.Open(Link);
        Log(Clicked);
        var before = Preferences.GetText(ClickedKey);
        Preferences.SetText(ClickedKey, before.Length > 0 ? before + "," + Link : Link);
    }

    public void Seen() => Log(Shown);

    private static Promotion? Read(string row) => row.Split('#') is { Length: >= FewestFields } fields
        ? new Promotion(fields[0], fields[2], fields[4], fields.ElementAtOrDefault(5) ?? "", fields.ElementAtOrDefault(6) ?? "")
        : null;

    private static void Log(string name)
    {
        if (name.Length > 0) AnalyticsHelper.Instance.LogNormalAnalytic(name);
    }
}
