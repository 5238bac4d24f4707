using System.Collections;
using System.Numerics;
using Game.Config;
using Game.Online;
using Stage.Frame;
using Stage.Routines;

namespace Game.Gameplay.Engine;

// After a loss in a battle the song goes on by itself, and shows another player's game.
public sealed partial class GamePlayCore
{
    /// <summary>Far enough aside to leave the tiles of the lost run behind.</summary>
    private const float Aside = 20;

    /// <summary>How long the change to another player is hidden.</summary>
    public const float ChangeSeconds = 2;

    public bool isInSpectatorMode;
    /// <summary>The watched player's game is on the screen.</summary>
    public bool spectatorReady;
    /// <summary>Null while nobody is watched.</summary>
    public ServerPlayerView? inspectedPlayer;
    public int lastInspectedPlayerScore;

    private Routine? fakeLoading;

    public void StartSpectatorMode()
    {
        if (!ABTestManager.Instance.ABTestNextEvolution.isUsingSpectator) return;
        var away = Time.RealNow - timeDie;
        AnchorCamera();
        SetClock(playTime + away);
        accumulatedDeltaTimeCurrentLoop += (float)away;
        PlaceCamera(playTime);
        StepAside();
        for (var i = activeTiles.Count - 1; i >= 0; i--)
        {
            var tile = activeTiles[i];
            tile.UpdatePosition((float)away, currentCameraSpeed);
            if (!tile.reachedSync) continue;
            var place = tile.Node.Position;
            tile.Hit(new Vector2(place.X, place.Y));
            ReuseTile(tile);
        }

        if (isInSpectatorMode)
        {
            // Who looks at the places meanwhile hears nothing of the lanes below.
            StartFakeLoading(ChangeSeconds, inspectedPlayer != null);
        }
        else
        {
            isInSpectatorMode = true;
            SetAudioVolume(0);
        }
        isAutoplay = true;
        run.Enter(RunState.Playing, "watching");
        if (source?.Clip == null) return;
        needSyncAudio = false;
        playAudioPoint = float.MaxValue;
        PlayAudio();
    }

    /// <summary>Hides the change to another player.</summary>
    public void StartFakeLoading(float seconds, bool withSound)
    {
        spectatorReady = false;
        SetAudioVolume(0);
        fakeLoading?.Stop();
        fakeLoading = Run(FakeLoading(seconds, withSound));
    }

    /// <returns>What the watched player has won since the last call.</returns>
    public int GetLastSpectatorScore()
    {
        var score = inspectedPlayer?.score ?? 0;
        var gain = score - lastInspectedPlayerScore;
        lastInspectedPlayerScore = score;
        return gain;
    }

    public void FakeDieOnline(string status)
    {
        isAutoplay = false;
        MessageBus.Annouce(MessageBusType.FakeDieOnline);
    }

    private IEnumerator FakeLoading(float seconds, bool withSound)
    {
        if (withSound)
        {
            isAutoplay = true;
            if (!isPlaying) run.Enter(RunState.Playing, "watching");
            StepAside();
            MessageBus.Annouce(MessageBusType.FakeLoadingSpectator, inspectedPlayer?.user_name ?? "");
        }
        yield return Wait.Seconds(seconds);
        if (!withSound) yield break;
        SetAudioVolume(1);
        MessageBus.Annouce(MessageBusType.FakeLoadingSpectator, "");
        spectatorReady = true;
    }

    /// <summary>
    /// The camera leaves the lost run's tiles; those still to come move along. In slow songs a tile far above takes long to be seen:
    /// there those come along that are due after the change.
    /// </summary>
    private void StepAside()
    {
        if (cam == null) return;
        cam.Node.Position += new Vector3(Aside, 0, 0);
        var far = top == null || bottom == null ? float.MaxValue
            : Math.Min(2 * top.Position.Y - bottom.Position.Y + 2 * tileSizeY, Math.Max(top.Position.Y, GetTileY(playTime + ChangeSeconds)));
        foreach (var tile in activeTiles)
            if (tile.Node.Position.Y > far) tile.Node.Position += new Vector3(Aside, 0, 0);
    }
}
