using System.Numerics;
using Game.Config;

namespace Game.Gameplay.Engine;

// Stricter rules for fingers that stray, and remote colours. No way of playing asks for them yet.
public sealed partial class SlideTile
{
    private const float segmentLength = 8;

    /// <summary>How long a finger may be off the path before it counts as wrong.</summary>
    public float delayForEnd = 0.25f;

    /// <summary>Draws the path anew.</summary>
    public void Refresh() => DrawPath();

    public void UpdateColors()
    {
        if (tileConfig is { enable: true } remote && remote.GetSliderConfig() is { Colors.Count: > 0 } scheme) ApplyColorToRenderer(scheme);
    }

    public void ApplyColorToRenderer(TileConfigItem item)
    {
        if (item.Colors.Count == 0) return;
        tileRenderer.lineMesh.pointColors = [.. item.Colors];
        tileRenderer.lineMesh.repeat = item.repeat;
        holdRenderer.lineMesh.pointColors = [item.HoldColor];
    }

    /// <summary>A finger lost before the last part of a long path ends the run.</summary>
    public bool ShouldDead(Vector2 position)
    {
        if (GamePlayCore.GetInstance(false) is { } engine && engine.isActiveShield() || roundLength <= segmentLength) return false;
        return position.Y - Node.Position.Y < segmentLength * (MathF.Ceiling(roundLength / segmentLength) - 1);
    }

    /// <summary>The finger has left a path on which it had come some way.</summary>
    public bool CheckWrong(Vector2 position)
    {
        if (noteData is { isLastNote: true } || !isHit || progress >= 1
            || lastUpdatePos.Y < holdRenderer.Node.Position.Y + 0.25f * segmentLength) return false;
        if (delayForEnd <= 0 && !hasExited)
        {
            OnTileHit_Wrong(this, position);
            EndHitEffect();
        }
        return true;
    }
}
