using Game.Profile;
using Stage.Frame;

namespace Game.Gameplay.Engine;

// What features listen to. They subscribe once, for all runs, in their Start().
public sealed partial class SongRun
{
    /// <summary>A song was chosen, or is played again: its run begins to load.</summary>
    public static event Action<SongRun>? Chosen;

    /// <summary>The first tile was tapped and the song plays. Once a run.</summary>
    public static event Action<SongRun>? Started;

    /// <summary>A star or, beyond three, a crown was reached: <see cref="Stars"/> is the new number.</summary>
    public static event Action<SongRun>? StarWon;

    /// <summary>A fault has stopped the run, for <see cref="LossReason"/>. It may still be revived.</summary>
    public static event Action<SongRun>? Lost;

    /// <summary>A lost run goes on.</summary>
    public static event Action<SongRun>? Revived;

    /// <summary>Something happened in it: <see cref="Moment"/> says what.</summary>
    public static event Action<SongRun>? Reached;

    /// <summary>The result is certain, and the profile still holds what was before.</summary>
    public static event Action<SongRun>? Keeping;

    /// <summary>The run is over, as <see cref="Outcome"/> says, and the profile holds its result.</summary>
    public static event Action<SongRun>? Ended;

    /// <summary>From now on a run begins with each game that is chosen. Whoever listened before is forgotten.</summary>
    internal static void Prepare()
    {
        Chosen = Started = StarWon = Lost = Revived = Reached = Keeping = Ended = null;
        ProfileChanges.NextGame += static hub => Begin(hub.CurrentSongPlay, hub.playmode);
    }

    internal void Start(string reason)
    {
        Enter(RunState.Playing, reason);
        if (HasStarted) return;
        HasStarted = true;
        Fault.Raise(Started, this);
    }

    internal void WinStar(int stars)
    {
        Stars = stars;
        Fault.Raise(StarWon, this);
    }

    internal void Lose(string reason)
    {
        Enter(RunState.Lost, reason);
        LossReason = reason;
        Misses++;
        PerfectStreak = 0;
        Fault.Raise(Lost, this);
    }

    internal void Revive()
    {
        Enter(RunState.AwaitingTile, "revived");
        Fault.Raise(Revived, this);
    }

    internal void Reach(RunMoment moment)
    {
        Moment = moment;
        Fault.Raise(Reached, this);
    }

    /// <summary>Ends the run, once.</summary>
    internal void End(RunOutcome outcome, string reason)
    {
        if (Outcome != RunOutcome.None) return;
        Enter(RunState.Ended, reason);
        (Outcome, EndReason) = (outcome, reason);
        KeepResult();
        Fault.Raise(Ended, this);
        // Missions and badges have counted the run by now.
        PlayerDataService.Instance.ForceSave(false);
    }
}
