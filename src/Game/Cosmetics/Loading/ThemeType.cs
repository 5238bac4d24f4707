namespace Game.Cosmetics;

/// <summary>What a bundle of looks dresses.</summary>
public enum ThemeType
{
    Background = 0,
    TileSet = 1,
    MoodChange = 2,
}
