using Game.Profile;

namespace Game.Ui.Songs;

// The player's heart for a song, open or not.
public partial class SongCardUGUI
{
    /// <summary>Off where the player picks one song for once, and nothing else.</summary>
    public bool HasHeart { get; set; } = true;

    private void ShowHeart()
    {
        if (!HasHeart || model is not { } song) return;
        var player = PlayerDataService.Instance.GetPlayerData();
        row.Heart(player.IsFavorite(song.GetCorrectSongId()), isOn => player.SetFavorite(song, isOn, "songlist"));
    }

    /// <summary>The song may stand in another list too.</summary>
    private void OnFavoriteChanged(Message message) => ShowHeart();
}
