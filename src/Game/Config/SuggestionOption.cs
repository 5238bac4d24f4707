namespace Game.Config;

/// <summary>What the song-suggestion test changes.</summary>
public enum SuggestionOption
{
    Ab_levelpopup = 0,
    Ab_removelevel = 1,
    Ab_removecomplete = 2,
}
