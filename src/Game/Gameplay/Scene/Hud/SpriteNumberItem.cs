using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>One cell of a number that is made of pictures.</summary>
public sealed class SpriteNumberItem : Component
{
    private const int Blank = 10;

    /// <summary>The digits, then what an empty cell shows.</summary>
    public Sprite?[] numbers = new Sprite?[Blank + 1];
    public SpriteRenderer? render;
    public bool isInvisible;

    public void SetNumber(int num)
    {
        if (render != null) render.Sprite = numbers[num];
        isInvisible = false;
    }

    public void SetInvisible()
    {
        if (isInvisible) return;
        if (render != null) render.Sprite = numbers[Blank];
        isInvisible = true;
    }

    public void FadeOutRenderer(float time)
    {
        if (render is { Sprite: not null }) render.FadeTo(0, time);
    }

    protected override void Created() => SetInvisible();
}
