using System.Numerics;

namespace Game.Gameplay.TapDriven;

/// <summary>A theme whose touches show lights of their own.</summary>
public class IndipendentEffectActionThemes : ActionPhaseBGMainGameController
{
    public EffectTouchPopularController? effectTouch;

    public override void NoteTouched(Vector3 worldPos, int tileIndex, bool isLongNote) => effectTouch?.ShowEffectTouch(worldPos, tileIndex, isLongNote);

    public override void NoteEnded(int tileIndex) => effectTouch?.EndedEffectLong(tileIndex);

    /// <summary>The faster the notes come, the higher their lights stand.</summary>
    /// <param name="steps">Speeds up to which each height holds, from the slowest.</param>
    protected void RaiseLights(float speed, float highest, params ReadOnlySpan<(float UpTo, float Height)> steps)
    {
        if (effectTouch == null) return;
        foreach (var (upTo, height) in steps)
        {
            if (speed > upTo) continue;
            effectTouch.AddYNoMulti = height;
            return;
        }
        effectTouch.AddYNoMulti = highest;
    }
}
