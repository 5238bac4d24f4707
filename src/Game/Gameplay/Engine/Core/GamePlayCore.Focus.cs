using Stage.Nodes;

namespace Game.Gameplay.Engine;

// The player looks away and comes back.
public sealed partial class GamePlayCore
{
    private bool isAway;
    private RunState beforeQuestion;

    protected override void Noticed(AppNotice notice)
    {
        // While the window is dragged no frame comes, but the song goes on: it takes up again where the tiles still are.
        if (notice is AppNotice.FocusLost or AppNotice.HeldUp) OnFocus(false);
        if (notice is AppNotice.FocusGained or AppNotice.HeldUp) OnFocus(true);
    }

    /// <summary>The rush to a checkpoint waits for a player who is away or is asked something.</summary>
    public bool IsRushHeld => IsSkipping && (isAway || run.State == RunState.AskedToQuit);

    /// <summary>Stops the run for the question whether to leave it.</summary>
    /// <returns>False when there is nothing to ask: it is over, or its loss is just being shown.</returns>
    public bool AskToQuit()
    {
        if (isEnded || run.State == RunState.AskedToQuit) return false;
        // Nobody can play on with a finger on the answer: the song waits for the next tap.
        beforeQuestion = isPlaying ? RunState.AwaitingTap : run.State;
        if (isPlaying) Pause();
        run.Enter(RunState.AskedToQuit, "asked");
        return true;
    }

    /// <summary>The player stays, and the run stands where it stood.</summary>
    public void StayInGame()
    {
        if (run.State != RunState.AskedToQuit) return;
        run.Enter(beforeQuestion, "stayed");
        ShowWhereToTap();
    }

    private void OnFocus(bool isBack)
    {
        isAway = !isBack;
        if (isBack) session?.Resume("app_focus");
        else session?.Pause("app_lost_focus");
        // Whoever only watches has nothing to tap, and the battle goes on meanwhile.
        if (isInSpectatorMode) return;
        if (isBack) ShowWhereToTap();
        else if (isPlaying) Interrupt();
    }

    private void Interrupt()
    {
        Pause();
        run.Enter(RunState.AwaitingTap, "interrupted");
    }

    private void ShowWhereToTap()
    {
        if (run.State is not (RunState.AwaitingTap or RunState.AwaitingTile)) return;
        // Without tiles there is nothing to tap.
        if (isEndLastTile) UnPauseInterup();
        else if (IsResumeNoteNeeded()) ShowResumeNote();
        else OnContinueGame();
    }

    private bool IsResumeNoteNeeded()
    {
        if (noteResume?.Node.Parent is not { IsOn: false } || gamePlaySceneController is { IsEndLessPopupShowing: true }) return false;
        return activeTiles.Count == 0 ? firstHit : activeTiles[0].Node.Position.Y > (top?.Position.Y ?? 0) - TileHeight;
    }

    private void ShowResumeNote()
    {
        if (noteResume is not { Sprite: not null } || noteResume.Node.Parent is not { } marker) return;
        noteResume.Node.LocalScale = new(tileSizeX / noteResume.Size.X, tileSizeY / noteResume.Size.Y);
        marker.Position = marker.Position with { X = GetLaneX(Dice.Next(MAX_LANE)), Y = (perfectLine?.Position.Y ?? 0) - tileSizeY / 2 };
        marker.IsOn = true;
    }

    private void HideResumeNote()
    {
        if (noteResume?.Node.Parent is { IsOn: true } marker) marker.IsOn = false;
    }
}
