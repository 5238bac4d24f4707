namespace Game.Ui.Songs;

/// <summary>The row of the player's playlists, which links lead to.</summary>
public interface IPlaylistRow
{
    /// <param name="which">FAVORITE, PREMIUM, or none for all of them.</param>
    bool Open(string? which, bool skipAnim);
}
