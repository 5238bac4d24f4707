namespace Game.Services;

/// <summary>The kit's settings with those of each adapter, under its id.</summary>
public sealed class ZelGDKConfigAsset : ConfigAsset
{
    public AppsFlyerAdapter? AppsFlyer;
    public FirebaseAnalyticsAdapter? FirebaseAnalytics;
    public FirebaseRemoteConfigAdapter? FirebaseRemoteConfig;
    public IronSourceAdapter? IronSource;

    internal Adapter2? GetAdapter(string id) => id switch
    {
        ZelGDK.AdapterID.APPSFLYER => AppsFlyer,
        ZelGDK.AdapterID.FIREBASE_ANALYTICS => FirebaseAnalytics,
        ZelGDK.AdapterID.FIREBASE_REMOTE_CONFIG => FirebaseRemoteConfig,
        ZelGDK.AdapterID.IRONSOURCE => IronSource,
        _ => null,
    };
}
