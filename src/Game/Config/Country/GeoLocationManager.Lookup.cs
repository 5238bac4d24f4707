using System.Collections;
using System.Text.Json;
using Stage.Storage;
using Stage.Web;

namespace Game.Config;

// Asking a service where the player is. The running game never does.
public static partial class GeoLocationManager
{
    private const string GEOLOCATION_KEY = "geolocation";
    private const string BACKUP_CODE = "backup_country_code";

    /// <summary>Asks the address of the settings, if there is one, and calls back with a good reply only.</summary>
    public static IEnumerator IEGetGeoLocation(Action<bool, string> result)
    {
        if (Settings.Get("GeoLocationUrl") is not { Length: > 0 } url) yield break;
        using var request = WebRequest.Get(url).Send();
        yield return request;
        if (request.Error != null) LogV2.LogError("GetGeoLocation error : " + request.Error);
        else if (request.Text.Contains("country")) result(true, request.Text);
    }

    /// <summary>Takes the country from a reply; from the last good one where this is none.</summary>
    public static void OnCompletedRequest(bool onsucced, string jsonString)
    {
        if (onsucced && Read(jsonString) is { } reply)
        {
            found = reply;
            Preferences.SetText(GEOLOCATION_KEY, jsonString);
        }
        else
        {
            found = Read(GetLocalLocation()) ?? Make(Default);
        }
        Preferences.SetText(BACKUP_CODE, found.countryCode);
    }

    public static string GetLocalLocation() => Preferences.GetText(GEOLOCATION_KEY) is { Length: > 0 } last ? last : Resources.Text("services/geolocation") ?? "";

    private static CountryCodeModel? Read(string text)
    {
        try
        {
            return text.Contains("<html") ? null : JsonMapper.Read<CountryCodeModel>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
