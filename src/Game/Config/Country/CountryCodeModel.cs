namespace Game.Config;

/// <summary>The reply of the service that finds a place by network address.</summary>
public class CountryCodeModel
{
    public string city = "";
    public string country = "";
    public string countryCode = "";
    public string isp = "";
    public float lat;
    public float lon;
    public string org = "";
    public string query = "";
    public string region = "";
    public string regionName = "";
    public string status = "";
    public string timezone = "";
}
