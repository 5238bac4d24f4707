using System.Globalization;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Ads;

// What a view earned, for those who count it.
public partial class AdsV2_IronSrc
{
    private const string Currency = "USD", MediationName = "IronSource";

    /// <summary>The number by which the attribution service knows this mediation service.</summary>
    private const int MediationNumber = 0;

    private static void ImpressionDataReadyEvent(AdImpression impression)
    {
        var (install, device, revenue) = (OutsideServices.Attribution.InstallId, Preferences.GetText("zel_device_id"), impression.Revenue ?? 0);
        var song = GetSongAddingParams(impression.AdUnit);
        var values = new Dictionary<string, object>
        {
            ["ad_platform"] = "ironSource", ["ad_source"] = impression.AdNetwork, ["ad_unit_name"] = impression.InstanceName, ["ad_format"] = impression.AdUnit,
            ["currency"] = Currency, ["value"] = revenue, ["appsflyerid"] = install, ["zel_device_id"] = device, ["ad_placement"] = impression.AdUnit,
        };
        foreach (var (key, value) in song) values[key] = value;
        OutsideServices.Analytics.LogEvent("ad_impression", values);
        OutsideServices.Analytics.LogEvent("ad_impression_zel", values);

        OutsideServices.Attribution.LogAdRevenue(impression.AdNetwork, MediationNumber, Currency, revenue, new Dictionary<string, string>(song)
        {
            ["ad_unit_name"] = impression.InstanceName, ["appsflyerid"] = install, ["zel_device_id"] = device, ["monetizationNetwork"] = impression.AdNetwork,
            ["mediationNetwork"] = MediationName, ["eventRevenue"] = revenue.ToString(CultureInfo.InvariantCulture), ["revenueCurrency"] = Currency, ["ad_placement"] = impression.AdUnit,
        });
    }

    /// <summary>The song that the view belongs to.</summary>
    private static Dictionary<string, string> GetSongAddingParams(string adUnit)
    {
        var isVideo = adUnit == "rewarded_video";
        if (!isVideo && adUnit != "interstitial") return [];
        var game = GlobalService.Instance;
        var song = game.rewardedSongData ?? game.CurrentSongPlay;
        var values = new Dictionary<string, string>
        {
            ["song_session_id"] = AdsAnalyticsHelper.GetSongSessionId(canGetPrevious: !isVideo), ["song_name"] = song?.songName ?? "", ["song_id"] = song?.IdToString ?? "",
        };
        if (isVideo) values["reward"] = AdHelper.Instance.CurrentVideoAdReward ?? "";
        return values;
    }
}
