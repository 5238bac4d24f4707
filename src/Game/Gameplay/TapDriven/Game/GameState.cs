namespace Game.Gameplay.TapDriven;

/// <summary>Where a game of an earlier engine stands.</summary>
public enum GameState
{
    Invalid,
    Initialized,
    Playing,
    Paused,
    GameOver,

    /// <summary>The next tap goes on with the song.</summary>
    Continue,

    /// <summary>The song is only listened to.</summary>
    AutoPlay,
    Tutorial,
}
