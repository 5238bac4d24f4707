using Game.Config;

namespace Game.Onboarding;

/// <summary>Who is offered on the intro's page of favourites: the artists of the catalogue, in the order of the discovery screen.</summary>
public static class SingerItemDataAsset
{
    public static IReadOnlyList<SingerItemData> Value =>
        [.. (ConfigManager.Instance.configArtistDiscovery?.records ?? []).OrderBy(static artist => artist.position).Select(static artist => new SingerItemData(artist.name, artist.square_cover))];
}
