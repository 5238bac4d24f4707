using Game.Config;
using Game.Profile;

namespace Game.Playlists;

/// <summary>Keeps the profile's playlists and favourites, and those of the manager, the same.</summary>
internal sealed class PlaylistMirror
{
    private readonly PlaylistManager manager;

    public PlaylistMirror(PlaylistManager manager)
    {
        this.manager = manager;
        manager.OnLoaded += (_, _) => ShowFavourites();
        manager.OnFavoritesChanged += KeepFavourites;
        manager.OnPlaylistChanged += KeepPlaylists;
        MessageBus.Instance.Subscribe(MessageBusType.FavoriteChanged, OnFavoriteChanged);
        PlayerDataService.Instance.Replacing += KeepPlaying;
        PlayerDataService.Instance.Replaced += Load;
    }

    private static PlayerDataModel Profile => PlayerDataService.Instance.GetPlayerData();

    /// <summary>Its manager has ended.</summary>
    public void End()
    {
        if (MessageBus.IsInstanceValid()) MessageBus.Instance.Unsubscribe(MessageBusType.FavoriteChanged, OnFavoriteChanged);
        if (!PlayerDataService.IsInstanceValid()) return;
        PlayerDataService.Instance.Replacing -= KeepPlaying;
        PlayerDataService.Instance.Replaced -= Load;
    }

    private void OnFavoriteChanged(Message message) => ShowFavourites();

    /// <summary>Playlists know songs by content id, the profile by catalogue id. A song that the catalogue in force lacks keeps its id.</summary>
    private void ShowFavourites() => manager.SetFavorites([.. (Profile.GetListIdSongFavourite() ?? []).Select(static key =>
        int.TryParse(key, out var id) && ConfigManager.Instance.configSongData?.GetSongDataItemById(id) is { troveID.Length: > 0 } song ? song.troveID : key)], true);

    private static void KeepFavourites(PlaylistManager sender, PlaylistEventArgs args)
    {
        var favourites = Profile.GetListIdSongFavourite();
        favourites.Clear();
        favourites.AddRange((args.lastUpdatedPlaylist?.songIds ?? []).Select(static key =>
            ConfigManager.Instance.configSongData?.GetSongDataItemById(0, key) is { id: > 0 } song ? song.IdToString : key));
        MessageBus.Annouce(MessageBusType.FavoriteChanged);
        PlayerDataService.Instance.ForceSave(true);
    }

    private static void KeepPlaylists(PlaylistManager sender, PlaylistEventArgs args)
    {
        if (args.lastUpdatedPlaylist is { isFavorite: true } or { IsPersistent: true }) return;
        Profile.playlists = args.playlists.FindAll(static playlist => playlist is { isFavorite: false, IsPersistent: false });
        PlayerDataService.Instance.ForceSave(true);
    }

    /// <summary>The playlist that is playing goes on, as the server's copy of it when there is one.</summary>
    private void KeepPlaying(PlayerDataModel local, PlayerDataModel server)
    {
        if (server.playlists == null || manager.AutoplayPlaylistID.Length == 0 || manager.GetPlaylistById(manager.AutoplayPlaylistID) is not { } playing) return;
        if (playing.originalId.Length > 0 && server.playlists.Find(playlist => playlist.originalId == playing.originalId) is { } same)
            manager.SetIsPlayingPlaylistMode(true, same.id);
        else if (!server.playlists.Exists(playlist => playlist.id == playing.id))
            server.playlists.Add(playing);
    }

    private void Load()
    {
        manager.Load(Profile.playlists);
        if (ABTestManager.Instance.ABPlaylistForYou2) manager.InitPersistentPlaylists();
    }
}
