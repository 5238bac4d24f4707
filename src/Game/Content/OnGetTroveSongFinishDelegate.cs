using Game.Config;

namespace Game.Content;

/// <param name="songs">The songs of this page; none after an error.</param>
/// <param name="total">How many there are in all.</param>
/// <param name="error">Empty after a success.</param>
public delegate void OnGetTroveSongFinishDelegate(List<ConfigSongDataItem> songs, int total, string error);
