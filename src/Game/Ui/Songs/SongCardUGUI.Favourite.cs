using Game.Config;
using Game.Profile;

namespace Game.Ui.Songs;

// The player's heart for a song, open or not.
public partial class SongCardUGUI
{
    /// <summary>Off where the player picks one song for once, and nothing else.</summary>
    public bool HasHeart { get; set; } = true;

    protected virtual bool IsFavourite(ConfigSongDataItem song) => PlayerDataService.Instance.GetPlayerData().IsFavorite(song.GetCorrectSongId());

    protected virtual void SetFavourite(ConfigSongDataItem song, bool isFavourite) => PlayerDataService.Instance.GetPlayerData().SetFavorite(song, isFavourite, "songlist");

    private void ShowHeart()
    {
        if (HasHeart && model is { } song) row.Heart(IsFavourite(song), isOn => SetFavourite(song, isOn));
    }

    /// <summary>The song may stand in another list too.</summary>
    private void OnFavoriteChanged(Message message) => ShowHeart();
}
