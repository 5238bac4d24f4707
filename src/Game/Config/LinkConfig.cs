/*
 * Picks an address by country code: the country's own entry, else the "default" one, else null.
 */
namespace Game.Config;

/// <summary>One address a country, with "default" for the rest.</summary>
public class LinkConfig
{
    public const string DefaultCountry = "default";

    public List<Data?> listData = [];

    public class Data
    {
        public string url = "";
        public string country = "";
    }

    public LinkConfig() { }

    public LinkConfig(string url) => listData.Add(new Data { url = url, country = DefaultCountry });

    /// <summary>
    /// The comparison is case-sensitive, so list codes in lower case, as
    /// GeoLocationManager.GetCountryCode returns them.
    /// </summary>
    public Data? GetDataWithCoutryCode(string country) =>
        listData.Find(entry => entry?.country == country) ?? listData.Find(entry => entry?.country == DefaultCountry);
}
