using System.Collections;
using System.Globalization;
using System.Text.Json;
using Stage.Device;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;

namespace Game.Services;

/// <summary>
/// Asks the passport service once who the player is and keeps the answer. The service is at the address in the setting
/// "PassportUrl"; without one the id is made on this machine.
/// </summary>
public sealed partial class ZelPassport : Component, IZelPassport
{
    private const string ZEL_DEVICE_ID_KEY = "zel_device_id";
    private const string ZEL_ID_KEY = "ZEL_ID_GENERATE_MAPPING";
    private const string FIRST_OPEN_KEY = "ZEL_FIRST_OPEN_KEY";
    private const string GET_ZEL_ID = "get-zel-id", LOG_OUT = "logout";

    private IEventGateway? eg;

    public event Action<object, string?>? OnInitComplete;

    public event Action<string, string?>? OnChanged;

    public bool IsInitialized { get; private set; }

    public string ZEL_DEVICE_ID { get; private set; } = "";

    public string ZEL_ID { get; private set; } = "";

    public string GAID => ADVERTISING_ID;

    public string IDFA => "";

    public string IDFV => "";

    public string ANDROID_ID { get; private set; } = "";

    public string ADVERTISING_ID { get; private set; } = "";

    public string DEVICE_UNIQUE_ID => DeviceIds.Device;

    public bool IS_TRACKING_ENABLED => false;

    public string LANGUAGE => DeviceLanguage.Code.ToUpperInvariant();

    public string IPADDRESS { get; private set; } = "";

    public string COUNTRY { get; private set; } = "";

    public Location LOCATION { get; private set; } = new();

    [Template("ZelPassport")]
    public static void Build(Node node) => node.Add<ZelPassport>();

    internal IPassportService Service { get; set; } = Settings.Get("PassportUrl") is { Length: > 0 } address ? new WebPassport(address) : new LocalPassport();

    public void Init()
    {
        try
        {
            ADVERTISING_ID = DeviceIds.Advertising;
            ANDROID_ID = DeviceIds.Device;
            ZEL_DEVICE_ID = Preferences.GetText(ZEL_DEVICE_ID_KEY);
            if (ZEL_DEVICE_ID.Length == 0)
                Preferences.SetText(ZEL_DEVICE_ID_KEY, ZEL_DEVICE_ID = GAID.Length > 0 ? GAID : ANDROID_ID);
            Run(FindLocation());
            GetZelID();
        }
        catch (Exception e)
        {
            GDKDebug.LogError(e.ToString());
            OnInitComplete?.Invoke(this, e.ToString());
        }
    }

    public void LoginWithFacebook(string accessToken) => Login("facebook", accessToken);

    public void LoginWithGoogle(string idToken) => Login("google", idToken);

    public void LoginWithApple(string identityToken) => Login("apple", identityToken);

    public void LogOut()
    {
        eg?.LogUserLogout();
        Service.Ask(LOG_OUT, JsonMapper.Write(new LogOutData { ids = DescribeDevice() }), GetZelIdCallback);
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.FocusLost)
            eg?.PauseApp();
    }

    private void Login(string platform, string token)
    {
        eg?.LogUserLogin();
        var request = new GetZelIdData { zelId = ZEL_ID, social = new Social { socialPlatform = platform, socialToken = token }, ids = DescribeDevice() };
        Service.Ask(GET_ZEL_ID, JsonMapper.Write(request), GetZelIdCallback);
    }

    private void GetZelID()
    {
        ZEL_ID = Preferences.GetText(ZEL_ID_KEY);
        if (ZEL_ID.Length > 0)
            FinishGetZelID();
        else
            Service.Ask(GET_ZEL_ID, JsonMapper.Write(new GetZelIdData { ids = DescribeDevice() }), GetZelIdCallback);
    }

    /// <summary>Without an id in the answer the next start asks again.</summary>
    private void GetZelIdCallback(ResponseData response)
    {
        var reply = response.error == null ? JsonMapper.ReadOr(response.data, static () => new Reply()) : new Reply();
        if (string.IsNullOrWhiteSpace(reply.data?.zelId))
        {
            Preferences.Delete(ZEL_ID_KEY);
            return;
        }
        ZEL_ID = reply.data.zelId;
        FinishGetZelID();
    }

    private void FinishGetZelID()
    {
        Preferences.SetText(ZEL_ID_KEY, ZEL_ID);
        if (IsInitialized)
            return;
        IsInitialized = true;
        OnInitComplete?.Invoke(this, null);
        OnChanged?.Invoke(ZEL_ID, null);
        if (!Preferences.Has(FIRST_OPEN_KEY))
            Preferences.SetText(FIRST_OPEN_KEY, DateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
        Run(ReportOpening());
    }

    private IEnumerator ReportOpening()
    {
        yield return Wait.Until(() => (eg = ZelSDK.GetService<IEventGateway>()) != null);
        yield return Wait.Until(() => eg!.IsInitialized);
        eg!.LogAppClose();
        eg.LogAppOpen();
        eg.LogAppFirstOpen();
    }

    /// <summary>Asks the address in the setting "GeoLocationUrl" where this machine is; without one nobody is asked.</summary>
    private IEnumerator FindLocation()
    {
        if (Settings.Get("GeoLocationUrl") is not { Length: > 0 } address)
            yield break;
        using var request = Stage.Web.WebRequest.Get(address).Send();
        yield return request;
        if (request.Error != null)
            yield break;
        try
        {
            var found = JsonMapper.Read<GeoData>(request.Text) ?? new GeoData();
            (IPADDRESS, COUNTRY, LOCATION) = (found.query, found.country, new Location { lat = found.lat, lon = found.lon });
        }
        catch (JsonException e)
        {
            GDKDebug.LogError("[ZelPassport] " + e.Message);
        }
    }
}
