using Game.Config;

namespace Game.Ui.Songs;

/// <summary>The album that a pop-up recommends, and after how many songs and at which level it came.</summary>
public sealed record PromoteData(string albumId, PromoteAlbumConfig? config, int songStart, int level, Action? OnDiscover);
