using Stage.Frame;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

// The player looks away and comes back.
public sealed partial class GamePlayCore
{
    protected override void Noticed(AppNotice notice)
    {
        // While the window is dragged no frame comes, but the song goes on: it takes up again where the tiles still are.
        if (notice is AppNotice.FocusLost or AppNotice.HeldUp) OnFocus(false);
        if (notice is AppNotice.FocusGained or AppNotice.HeldUp) OnFocus(true);
    }

    private void OnFocus(bool isBack)
    {
        if (isInSpectatorMode && spectatorReady)
        {
            if (isBack)
            {
                StartSpectatorMode();
                Resume(null);
            }
            else
            {
                timeDie = Time.RealNow;
                Pause();
            }
            return;
        }

        if (isBack)
        {
            if (IsPausedByInterupt() && IsResumeNoteNeeded()) ShowResumeNote();
            session?.Resume("app_focus");
            // Without tiles there is nothing to tap.
            if (isPausedByInterupt && !isEnded && isEndLastTile) UnPauseInterup();
        }
        else
        {
            session?.Pause("app_lost_focus");
            if (!isPlaying || isEnded) return;
            Interrupt();
        }
    }

    private void Interrupt()
    {
        isPausedByInterupt = true;
        Pause();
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
