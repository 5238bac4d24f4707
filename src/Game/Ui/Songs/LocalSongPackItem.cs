using Game.Charts.OwnMusic;
using Game.Config;

namespace Game.Ui.Songs;

/// <summary>A song that the player brought along. Their hearts are kept with those songs, apart from the catalogue's.</summary>
public sealed class LocalSongPackItem : SongCardUGUI
{
    /// <param name="position">Its place in the list, from 1.</param>
    public void Setup(LocalSongPack.LocalSongItem song, int position) => Show(song.ConfigSongDataItem, "own_music", position);

    protected override bool IsFavourite(ConfigSongDataItem song) => LocalSong.IsFavorite(song.id);

    protected override void SetFavourite(ConfigSongDataItem song, bool isFavourite) => LocalSong.SetFavorite(song.id, isFavourite);
}
