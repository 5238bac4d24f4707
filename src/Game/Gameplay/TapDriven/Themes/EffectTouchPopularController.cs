using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A theme's light under the fingers: a short one for taps, one that stays for held notes.</summary>
public sealed class EffectTouchPopularController : Component
{
    private const int Free = -1;
    private const float TapTime = 0.4f;

    public Camera2D myCam = null!;
    public List<Node> effectSimpleNotes = [];
    public List<Node> effectMultiNotes = [];

    /// <summary>The note that each held light belongs to.</summary>
    public readonly Dictionary<Node, int> dicLong = [];

    /// <summary>How much higher lights of held notes stand.</summary>
    public float AddYNoMulti;

    /// <param name="pos">For a held note a part of the view from 0 to 1, for a tap a point of the screen.</param>
    public void ShowEffectTouch(Vector3 pos, int tileIndex, bool isLongNote)
    {
        if (isLongNote) ShowHeld(pos, tileIndex);
        else ShowTap(pos);
    }

    public void EndedEffectLong(int tileIndex)
    {
        foreach (var effect in effectMultiNotes)
        {
            if (dicLong.GetValueOrDefault(effect, Free) != tileIndex) continue;
            effect.IsOn = false;
            dicLong[effect] = Free;
        }
    }

    protected override void Started()
    {
        foreach (var effect in effectMultiNotes) dicLong[effect] = Free;
    }

    private void ShowHeld(Vector3 part, int tileIndex)
    {
        foreach (var effect in effectMultiNotes)
        {
            if (dicLong.GetValueOrDefault(effect, Free) != Free) continue;
            var view = myCam.Pixels;
            Place(effect, new Vector2(view.X + part.X * view.Width, view.Y + part.Y * view.Height));
            effect.LocalPosition += new Vector3(0, AddYNoMulti, 0);
            dicLong[effect] = tileIndex;
            return;
        }
    }

    private void ShowTap(Vector3 point)
    {
        if (effectSimpleNotes.Count == 0) return;
        var effect = effectSimpleNotes.Find(static it => !it.IsOn) ?? effectSimpleNotes[0];
        Place(effect, new Vector2(point.X, point.Y));
        Tween.Stop(effect);
        Tween.Call(TapTime, () => effect.IsOn = false, effect);
    }

    private void Place(Node effect, Vector2 screen)
    {
        effect.Position = new Vector3(myCam.ScreenToWorld(screen), effect.Position.Z);
        effect.IsOn = true;
    }
}
