using Stage.Storage;

namespace Game.Config;

/// <summary>Which country the player is in. It is known from the first moment on: the default, until a lookup or a developer says otherwise.</summary>
public static partial class GeoLocationManager
{
    /// <summary>The preference with the country that a developer wants to be in.</summary>
    public const string ForcedKey = "gm_tool_force_country";

    private const string Default = "us";

    private static CountryCodeModel? found = Make(Default);

    public static CountryCodeModel? CountryCode
    {
        get
        {
            var forced = Preferences.GetText(ForcedKey).ToLowerInvariant();
            if (forced.Length > 0 && found?.countryCode != forced)
            {
                found ??= new CountryCodeModel();
                found.country = found.countryCode = forced;
            }
            return found;
        }
        set => found = value;
    }

    /// <summary>The country's code in lower case; empty while none is known.</summary>
    public static string GetCountryCode() => CountryCode?.countryCode.ToLowerInvariant() ?? "";

    /// <summary>Back to the default.</summary>
    public static void Initialize() => found = Make(Default);

    private static CountryCodeModel Make(string code) => new() { country = code, countryCode = code };
}
