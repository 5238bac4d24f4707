namespace Game.Gameplay.Scene;

/// <summary>The word for entering fever, and for perfect hits in it.</summary>
public sealed class EffectFever : EffectWord
{
    public override void OnShowEffect(int perfect)
    {
        if (anm is { IsPlaying: true }) anm.Rewind();
        base.OnShowEffect(perfect);
    }
}
