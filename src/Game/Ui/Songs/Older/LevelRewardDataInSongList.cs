namespace Game.Ui.Songs;

/// <summary>The row of what a player level gives.</summary>
public sealed record LevelRewardDataInSongList(int levelFocus);
