using System.Numerics;
using Game.Config;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.Scene;

/// <summary>The stars or crowns of the run in a row, one appearing after the other.</summary>
public sealed class StarCrownUIShow : Component
{
    /// <summary>From one icon to the next.</summary>
    public float range = 1;
    /// <summary>Seconds from one icon to the next.</summary>
    public float delayPhase = 0.3f;
    public Node[] stars = [], crowns = [];
    public readonly List<Tween> showStarTween = [];

    /// <param name="star">1 to 3 are stars, 4 to 6 crowns.</param>
    public void Show(int star)
    {
        // Then they fly in large over the lanes.
        if (AbtestController.Instance.GetOptionAb(ABName.AB_ANIM_STAR_CROWN_3D) != -1) return;
        HideAll();
        var (icons, count) = star < 4 ? (stars, star) : (crowns, star - 3);
        foreach (var tween in showStarTween) tween.Complete();
        showStarTween.Clear();

        if (count is not (1 or 2)) count = 3;
        for (var i = 0; i < count; i++)
        {
            var icon = icons[i];
            icon.LocalPosition = new Vector3(range * (i - (count - 1) / 2f), 0, 0);
            if (i == 0) icon.IsOn = true;
            else showStarTween.Add(Tween.Call(i * delayPhase, () => icon.IsOn = true, this).RealTime());
        }
    }

    public void HideAll()
    {
        foreach (var icon in stars) icon.IsOn = false;
        foreach (var icon in crowns) icon.IsOn = false;
    }

    protected override void Enabled() => HideAll();
}
