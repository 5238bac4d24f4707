namespace Game.Gameplay.Engine;

/// <summary>Where a run stands.</summary>
public enum RunState
{
    /// <summary>The song is on the lanes, or still loading, and waits for its start tile.</summary>
    AwaitingStart,

    /// <summary>The part before a checkpoint rushes by.</summary>
    Rushing,

    Playing,

    /// <summary>The player was away or thought of leaving: a tap anywhere goes on with the song.</summary>
    AwaitingTap,

    /// <summary>After a revive, or at a lesson's tile, only a press on a tile goes on with the song.</summary>
    AwaitingTile,

    /// <summary>The player is asked whether to leave.</summary>
    AskedToQuit,

    /// <summary>A fault has stopped the run; a revive can undo it.</summary>
    Lost,

    Ended,
}
