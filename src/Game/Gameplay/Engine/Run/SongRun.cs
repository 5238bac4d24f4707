using Game.Config;
using Game.Profile;
using Stage.Frame;

namespace Game.Gameplay.Engine;

/// <summary>One game of one song: what is played, what it has counted, where it stands and how it ended.</summary>
/// <remarks>
/// It begins when a song is chosen or played again, and stays until the next one, so that the results can read it. What it
/// counts is in SongRun.Counts.cs, and what features listen to in SongRun.Events.cs.
/// </remarks>
public sealed partial class SongRun(ConfigSongDataItem? song, GAME_PLAY_MODE mode)
{
    /// <summary>The run of the song that was chosen last.</summary>
    public static SongRun Current { get; private set; } = new(null, GAME_PLAY_MODE.NORMAL);

    public ConfigSongDataItem? Song { get; } = song;

    public GAME_PLAY_MODE Mode { get; } = mode;

    public RunState State { get; private set; }

    /// <summary>What brought the run to where it stands.</summary>
    public string Reason { get; private set; } = "";

    /// <summary>What happened in it last.</summary>
    public RunMoment Moment { get; private set; }

    /// <summary>Why it was lost last: "tile_go_out_of_screen", "wrong_note" or "red_tile_note".</summary>
    public string LossReason { get; private set; } = "";

    public RunOutcome Outcome { get; private set; }

    /// <summary>As analytics call the end: "user_quit", "user_failed" or "saga_failed".</summary>
    public string EndReason { get; private set; } = "";

    /// <summary>The song was heard to its end.</summary>
    public bool IsPlayedOut { get; internal set; }

    /// <summary>The run has been started; it may be over by now.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>A fault or the end has stopped it.</summary>
    public bool IsOver => State is RunState.Lost or RunState.Ended;

    /// <summary>Begins the next run.</summary>
    public static SongRun Begin(ConfigSongDataItem? song, GAME_PLAY_MODE mode)
    {
        // The chart stays until the next one is read: a song is played again without it.
        Current = new SongRun(song, mode) { charted = Current.charted, Chart = Current.Chart };
        Fault.Raise(Chosen, Current);
        return Current;
    }

    /// <summary>The one place where the state changes.</summary>
    internal void Enter(RunState next, string reason)
    {
        LogV2.Log($"Run: {State} -> {next}, {reason}");
        (State, Reason) = (next, reason);
    }
}
