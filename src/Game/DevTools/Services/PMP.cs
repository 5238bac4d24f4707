namespace Game.DevTools;

/// <summary>The keys of outside services by platform, as one document holds them. The names are those of the document.</summary>
public sealed class PMP
{
    public PMPServiceConfig service_config = new();

    public enum PMPPlatform
    {
        android = 0,
        ios = 1,
    }

    public sealed class PMPServiceConfig
    {
        public List<PMPAppsflyer> appsflyer = [];
        public List<PMPIronsource> iron_source = [];
        public PMPEventGateway event_gateway = new();
        public PMPZelPassport zel_passport = new();
        public List<PMPFirebase> firebase = [];
    }

    public sealed class PMPAppsflyer
    {
        public string platform = "", bundle_id = "", dev_key = "";
    }

    public sealed class PMPIronsource
    {
        public string platform = "", bundle_id = "", dev_key = "";
    }

    public sealed class PMPEventGateway
    {
        public string secret_key = "";
    }

    public sealed class PMPZelPassport
    {
        public string app_secret = "";
    }

    public sealed class PMPFirebase
    {
        public string platform = "", bundle_id = "", content = "";
    }

    /// <summary>A second mediation service, in a document of its own.</summary>
    public sealed class PMPMax
    {
        public string sdk_key = "";
        public List<PMPMaxAds> ads = [];
    }

    public sealed class PMPMaxAds
    {
        public string platform = "", bundle_id = "";
        public List<AdUnit> ad_units = [];
    }

    public sealed class AdUnit
    {
        public string id = "", format = "";
    }
}
