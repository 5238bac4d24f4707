using Game.Config;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Which country the player is in, as far as a lookup has told.</summary>
public static partial class GeoLocationManager
{
    private static CountryCodeModel? found;

    /// <summary>The answer of the lookup, none before it came. A developer may force a country.</summary>
    public static CountryCodeModel? CountryCode
    {
        get
        {
            var forced = Preferences.GetText("gm_tool_force_country").ToLowerInvariant();
            if (forced.Length == 0) return found;
            found ??= new CountryCodeModel();
            found.country = found.countryCode = forced;
            return found;
        }
        set => found = value;
    }

    /// <summary>The country's code in lower case; empty while none is known.</summary>
    public static string GetCountryCode() => CountryCode?.countryCode.ToLowerInvariant() ?? "";
}
