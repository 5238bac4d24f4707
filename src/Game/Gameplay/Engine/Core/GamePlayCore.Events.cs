using System.Numerics;

namespace Game.Gameplay.Engine;

// What everything else in a song listens to. Handlers are there from the start, so raising needs no test.
public sealed partial class GamePlayCore
{
    /// <summary>A song was put in.</summary>
    public event Action OnGameSetUp = static () => { };

    /// <summary>A round starts; with its number.</summary>
    public event Action<int> OnGameStart = static _ => { };

    /// <summary>The first start since the song was put in.</summary>
    public event Action OnGameFirstStart = static () => { };

    /// <summary>The last tile has left the lanes.</summary>
    public event Action<int> OnGameEndRound = static _ => { };

    // The run was lost: by a tile that nobody played, or by a tap beside the tiles.
    public event Action<TileBase> OnGameEndTileGoOutOfScreen = static _ => { };
    public event Action<TileBase, Vector2> OnGameEndClickWrong = static (_, _) => { };

    // A tile was pressed, released, played to its end, or played by a shield.
    public event Action<TileBase> OnFirstTileHit = static _ => { };
    public event Action<TileBase, Vector2> OnTileHit_PointerDown = static (_, _) => { };
    public event Action<TileBase, Vector2> OnTileHit_PointerUp = static (_, _) => { };
    public event Action<TileBase> OnTileHit_Completed = static _ => { };
    public event Action<TileBase, Vector2> OnShieldHit_Completed = static (_, _) => { };

    /// <summary>A shield took a tap beside the tiles; with the tile that it was meant for, which still has to be played.</summary>
    public event Action<TileBase, Vector2> OnWrongTapForgiven = static (_, _) => { };

    /// <summary>Never raised; red tiles may leave the screen unnoticed.</summary>
    public event Action<TileBase, Vector2> OnRedTile_OutScreen = static (_, _) => { };

    public event Action<float> OnChangeCurrentScale = static _ => { };

    /// <summary>A tile stands on its lane, hit box and all.</summary>
    public event Action<TileBase> OnTile_Setup = static _ => { };

    // The line moved, and a tile was taken off the lanes or put elsewhere for it.
    public event Action<TileBase> OnRemoveTileForSync = static _ => { };
    public event Action<TileBase> OnChangePosTileForSync = static _ => { };

    /// <summary>A lost run may go on.</summary>
    public event Action OnContinueGame = static () => { };

    public event Action OnEndGame = static () => { };
    public event Action OnLoseGame = static () => { };
    public event Action OnEndTrialTheme = static () => { };

    /// <summary>The song sounds; with the chart time at which it begins.</summary>
    public event Action<float> OnAudioStart = static _ => { };
    public event Action OnAudioResume = static () => { };
    public event Action OnAudioPause = static () => { };

    /// <summary>The sound was put elsewhere; with its new place in the recording.</summary>
    public event Action<float> OnAudioSeek = static _ => { };
}
