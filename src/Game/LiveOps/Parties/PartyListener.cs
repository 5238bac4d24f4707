using System.Reflection;
using Game.App;
using Game.Config;
using Game.Content;
using Game.Cosmetics;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Drawing;
using Stage.Sound;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Puts what a party brings where the screens look for it, and takes away only what that party brought.</summary>
public static class PartyListener
{
    private const int PageOfSongs = 100, FirstAlbum = 200000;

    public static APFeature? CurrentAPFeature { get; private set; }

    public static MainMenuFeature? CurrentMainMenuFeature { get; private set; }

    public static ResultFeature? CurrentResultFeature { get; private set; }

    /// <summary>"#7FB8FF" as a colour; white for what is none.</summary>
    public static Tint HextoColor(string text)
    {
        text = text.StartsWith('#') ? text[1..] : text.StartsWith("0x", StringComparison.OrdinalIgnoreCase) ? text[2..] : text;
        return text.Length >= 6 && uint.TryParse(text[..6], System.Globalization.NumberStyles.AllowHexSpecifier, null, out var rgb) ? Tint.FromRgb(rgb) : Tint.White;
    }

    /// <summary>Fetches what its features name on the web.</summary>
    public static void Preload(Party party)
    {
        foreach (var feature in party.features)
            foreach (var field in feature.GetType().GetFields())
            {
                if (field.GetCustomAttribute<PreloadPropertyAttribute>() is not { } mark || field.GetValue(feature) is not string address || !address.StartsWith("http", StringComparison.OrdinalIgnoreCase)) continue;
                if (mark.Type == PropertyType.Image) Resources2.Load_WebCache<Picture>(address);
                else Resources2.Load_WebCache<Clip>(address);
            }
    }

    public static void Apply(Party party)
    {
        if (First<APFeature>(party) is { } looks) Dress(looks, party.endAt);
        if (First<MainMenuFeature>(party) is { } menu) CurrentMainMenuFeature = menu;
        if (First<ResultFeature>(party) is { } result) CurrentResultFeature = result;
        if (First<LoadingFeature>(party) is { } loading) Preferences.SetText(GamePlayScene.EventSky, loading.loadingUrl);
        if (First<AlbumPromoFeature>(party) is { } card)
        {
            AlbumPromoFeature.Current = card;
            card.FetchBackgrounds();
        }
        if (First<SOTDFeature>(party) is { } songs)
        {
            SOTDFeature.Current = songs;
            FetchSongs(songs);
        }
        if (First<SfxFeature>(party) is { soundPlayClickUrl.Length: > 0 } sound)
        {
            SfxFeature.Current = sound;
            Resources2.Load_WebCache<Clip>(sound.soundPlayClickUrl, clip =>
            {
                if (SfxFeature.Current == sound) AudioEffectManager.Instance.playGame = clip;
            });
        }
        AddAlbums(party);
        MessageBus.Annouce(MessageBusType.OnPartyStatusChange, party);
    }

    public static void TakeBack(Party party)
    {
        if (party.features.Contains(CurrentAPFeature!)) Dress(null, default);
        if (party.features.Contains(CurrentMainMenuFeature!)) CurrentMainMenuFeature = null;
        if (party.features.Contains(CurrentResultFeature!)) CurrentResultFeature = null;
        if (First<LoadingFeature>(party) is { } loading && Preferences.GetText(GamePlayScene.EventSky) == loading.loadingUrl) Preferences.SetText(GamePlayScene.EventSky, "");
        if (party.features.Contains(AlbumPromoFeature.Current!)) AlbumPromoFeature.Current = null;
        if (party.features.Contains(SOTDFeature.Current!))
        {
            SOTDFeature.Current = null;
            GlobalService.Instance.RefreshSOTD();
        }
        if (party.features.Contains(SfxFeature.Current!)) SfxFeature.Current = null;
        if (SfxFeature.Current == null) AudioEffectManager.Instance.playGame = null;
        if (ConfigManager.Instance.configSongPack?.records.RemoveAll(album => album.party_id == party.partyID) > 0) ConfigManager.Instance.configSongPack.RefreshAllPacks();
        MessageBus.Annouce(MessageBusType.OnPartyStatusChange, party);
    }

    private static T? First<T>(Party party) where T : BaseFeature => party.features.OfType<T>().FirstOrDefault();

    private static void Dress(APFeature? looks, DateTime until)
    {
        CurrentAPFeature = looks;
        CosmeticController.Guest = looks == null ? null : new GuestLook(looks.themeBundleName, looks.tileBundleName, looks.moodBundleName, until);
    }

    /// <summary>Asks for page after page.</summary>
    private static void FetchSongs(SOTDFeature feature) => TroveHelper.Instance.GetSongByPlaylist(feature.playlistId, PageOfSongs, (songs, total, error) =>
    {
        var before = feature.songs.Count;
        feature.songs.AddRange(songs.Except(feature.songs));
        // A song that the playlist names twice never makes up the total.
        if (error.Length == 0 && feature.songs.Count > before && feature.songs.Count < total) FetchSongs(feature);
    });

    private static void AddAlbums(Party party)
    {
        if (!party.features.Exists(static feature => feature is AlbumFeature)) return;
        Async.Wait(static () => ConfigManager.Instance.configSongPack != null, () =>
        {
            if (!party.IsApplied) return;
            var packs = ConfigManager.Instance.configSongPack!;
            foreach (var album in party.features.OfType<AlbumFeature>())
            {
                if (packs.records.Exists(known => known.party_id == party.partyID && known.trovePlaylistId == album.playlistId)) continue;
                packs.records.Add(new ConfigSongPackItem
                {
                    id = Math.Max(FirstAlbum, packs.records.Max(static known => known.id) + 1), position = album.position, party_id = party.partyID, eventName = party.partyID,
                    albumName = Localization.Get(album.displayNameLocId), description = Localization.Get(album.displayDescriptionLocId),
                    str_typeP = "FREE", group_pack = "POPULAR", coverimage = album.coverSquareUrl, trialimage = album.coverSlantUrl,
                    backgroundUrlspecial = album.backgroundSpecialUrl, country = "GL", trovePlaylistId = album.playlistId,
                });
            }
            packs.RefreshAllPacks();
            MessageBus.Annouce(MessageBusType.OnPartyStatusChange, party);
        });
    }
}
