using Stage.Nodes;
using Stage.World;

namespace Game.Core;

/// <summary>Dims a sprite up to a part of its height, as a held tile does below the finger.</summary>
public sealed class AlphaGradient : Component
{
    private const string ALPHA_VAL = "_Alpha";
    private const string PERCENT_VAL = "_Percentage";
    private Material? material;

    public void SetupMaterial()
    {
        if (material is not null || Node.Get<SpriteRenderer>() is not { } sprite)
            return;

        sprite.Material = material = new Material(Material.AlphaGradient);
        SetAlpha(0.2f);
    }

    public void SetAlpha(float value) => material?.SetFloat(ALPHA_VAL, value);

    public void SetPercentage(float value) => material?.SetFloat(PERCENT_VAL, value);
}
