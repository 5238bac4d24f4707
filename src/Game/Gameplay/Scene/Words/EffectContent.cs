using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Something that is shown for a hit and hidden by the next one.</summary>
public class EffectContent : Component
{
    public Node? mine;

    /// <param name="perfect">The number to draw, usually the run of perfect hits.</param>
    public virtual void OnShowEffect(int perfect) => mine ??= Node;

    public virtual void OnHideEffect()
    {
        mine ??= Node;
        if (mine.IsOn) mine.IsOn = false;
    }
}
