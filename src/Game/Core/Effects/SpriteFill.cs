using Stage.Nodes;
using Stage.World;

namespace Game.Core;

/// <summary>Shows a sprite from the bottom up to a part of its height.</summary>
public sealed class SpriteFill : Component
{
    private const string FILL = "_Fill";
    private SpriteRenderer? sprite;

    /// <summary>From 0 to 1. Needs a sprite whose material can be filled.</summary>
    public void SetFill(float value)
    {
        sprite ??= Node.Get<SpriteRenderer>();
        sprite?.Material?.SetFloat(FILL, value);
    }
}
