namespace Game.Gameplay.Scene;

public enum ReviveTileKind
{
    normal = 0,
    /// <summary>Without price or video.</summary>
    vip = 1,
    /// <summary>Free, because the song has only begun.</summary>
    free = 2,
}
