namespace Game.Gameplay.Scene;

/// <summary>A plain effect, without a number or an animation of its own.</summary>
public sealed class EffectNormal : EffectContent
{
    public override void OnShowEffect(int perfect)
    {
        base.OnShowEffect(perfect);
        mine!.IsOn = true;
    }
}
