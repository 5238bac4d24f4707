using System.Numerics;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Marks the place of a note that was missed, in its height.</summary>
public class NoteDie : Component
{
    private const float Fitted = 1.01f;

    public Node? UIcurrent, UIthemes;
    public SpriteRenderer? sprite;

    /// <summary>The themed mark: its foot, its middle and its head.</summary>
    public List<SpriteRenderer> layoutTiles = [];

    private static bool HasStyle => GlobalService.Instance.GetStylesTiles() != 0;

    public virtual void Setup(float height)
    {
        var isPlain = !HasStyle || GlobalService.Instance.actionPhaseThemes is "POPULAR" or "DEFAULT";
        if (UIcurrent != null) UIcurrent.IsOn = isPlain;
        if (UIthemes != null) UIthemes.IsOn = !isPlain;
        if (!isPlain) setUpForThemes(height);
        else if (sprite != null) sprite.Node.LocalScale = sprite.Node.LocalScale with { Y = (int)(height / 480 * 100 / Fitted) };
    }

    public virtual void FadeOut(float wait, float duration)
    {
        if (sprite != null && (!HasStyle || GlobalService.Instance.actionPhaseThemes == "DEFAULT")) sprite.FadeTo(0, duration).Delay(wait);
        else if (UIthemes != null) foreach (var part in layoutTiles) part.FadeTo(0, duration).Delay(wait);
    }

    public void setUpForThemes(float height)
    {
        if (layoutTiles.Count < 3) return;
        var middle = (int)((height - 182) / 298 * 100 / Fitted);
        layoutTiles[1].Node.LocalScale = new Vector2(sprite?.Node.LocalScale.X ?? 1, middle);
        var head = layoutTiles[2].Node;
        head.LocalPosition = new Vector3(head.LocalPosition.X, middle * 2.98f + 91, 0);
    }
}
