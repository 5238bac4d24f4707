using System.Collections;
using Game.Config;
using Game.LiveOps;
using Game.Playlists;
using Stage.Routines;

namespace Game.Profile;

// The profile's copies of what the playlists and the word hunt hold.
public partial class PlayerDataService
{
    public IEnumerator WaitForWordHuntManager()
    {
        yield return Wait.Until(static () => WordHuntManager.instance != null);
        WordHuntManager.instance!.OnWordGenerated += WordHunt_OnWordGenerated;
    }

    public IEnumerator WaitForPlaylistManager()
    {
        if (PlaylistManager.instance == null) yield return Wait.Until(static () => PlaylistManager.instance != null);
        var manager = PlaylistManager.instance!;
        manager.OnLoaded += Playlists_OnLoaded;
        manager.OnFavoritesChanged += Playlists_OnFavoritesChanged;
        manager.OnPlaylistChanged += Playlists_OnPlaylistChanged;
        MessageBus.Instance.Subscribe(MessageBusType.FavoriteChanged, OnFavoriteChanged);
    }

    private void OnFavoriteChanged(Message message)
    {
        if (PlaylistManager.instance is { } manager) ShowFavourites(manager);
    }

    private void WordHunt_OnWordGenerated(WordHuntManager sender, WordHuntEventArgs args)
    {
        var profile = GetPlayerData();
        profile.huntingWord = args.word;
        profile.huntedLetters = args.huntedLetters;
        profile.WordHuntLastCycleTime = TimeManager.Instance.GameTime.Date;
    }

    /// <summary>Playlists know songs by content id, the profile by catalogue id. A song that the catalogue in force lacks keeps its id.</summary>
    private void ShowFavourites(PlaylistManager manager) => manager.SetFavorites([.. (GetPlayerData().GetListIdSongFavourite() ?? []).Select(static key =>
        int.TryParse(key, out var id) && ConfigManager.Instance.configSongData?.GetSongDataItemById(id) is { troveID.Length: > 0 } song ? song.troveID : key)], true);

    private void Playlists_OnLoaded(PlaylistManager sender, PlaylistEventArgs args) => ShowFavourites(sender);

    private void Playlists_OnFavoritesChanged(PlaylistManager sender, PlaylistEventArgs args)
    {
        var favourites = GetPlayerData().GetListIdSongFavourite();
        favourites.Clear();
        favourites.AddRange((args.lastUpdatedPlaylist?.songIds ?? []).Select(static key =>
            ConfigManager.Instance.configSongData?.GetSongDataItemById(0, key) is { id: > 0 } song ? song.IdToString : key));
        MessageBus.Annouce(MessageBusType.FavoriteChanged);
        ForceSave(true);
    }

    private void Playlists_OnPlaylistChanged(PlaylistManager sender, PlaylistEventArgs args)
    {
        if (args.lastUpdatedPlaylist is { isFavorite: true } or { IsPersistent: true }) return;
        GetPlayerData().playlists = args.playlists.FindAll(static playlist => playlist is { isFavorite: false, IsPersistent: false });
        ForceSave(true);
    }
}
