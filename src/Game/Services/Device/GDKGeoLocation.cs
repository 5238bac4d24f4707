using System.Collections;
using System.Text.Json.Nodes;
using Stage.Storage;
using Stage.Web;

namespace Game.Services;

/// <summary>Asks the address in the setting "CountryUrl" for the country that this machine is in.</summary>
public sealed class GDKGeoLocation
{
    /// <summary>Two capital letters; empty while unknown.</summary>
    public string localCountryCode { get; private set; } = "";

    /// <summary>Takes the country that the player's profile knows, or finds it out for the profile.</summary>
    internal void Configure(UserProfile user)
    {
        localCountryCode = user.Country;
        if (localCountryCode.Length == 0 && Settings.Get("CountryUrl") is { Length: > 0 } address)
            GDKUtils.StartKitRoutine(Ask(address, user));
    }

    private IEnumerator Ask(string address, UserProfile user)
    {
        using var request = WebRequest.Get(address).Send();
        yield return request;
        if (request.Error != null)
        {
            GDKDebug.LogWarning("Error fetching location: " + request.Error);
            yield break;
        }
        user.Country = ((string?)JsonNode.Parse(request.Text)?["country"] ?? "").ToUpperInvariant();
        localCountryCode = user.Country;
    }
}
