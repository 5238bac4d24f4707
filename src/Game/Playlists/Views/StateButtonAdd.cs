namespace Game.Playlists;

/// <summary>What a tap on a song's row does to a playlist.</summary>
public enum StateButtonAdd
{
    CanAdd = 0,
    Added = 1,

    /// <summary>The playlist holds it already.</summary>
    CannotAdd = 2,

    CanRemove,
    Removed,
}
