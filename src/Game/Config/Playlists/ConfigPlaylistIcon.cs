namespace Game.Config;

/// <summary>The pictures of playlists. A playlist may name its picture by the row.</summary>
public class ConfigPlaylistIcon : GConfigDataTable<ConfigPlaylistIconItem>;
