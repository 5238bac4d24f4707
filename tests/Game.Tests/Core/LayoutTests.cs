/*
 * Checks the calculations that fit the game to a screen: the class of a screen, the scale of
 * button effects, and the size of a sprite in world units. The first two are plain functions of
 * the screen's measurements, while the sprite test needs a scene with a scaled parent.
 */
using System.Numerics;
using Game.Core;
using Stage.Drawing;
using Stage.World;

namespace Game.Tests.Core;

public sealed class LayoutTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Neither shape nor inches decide alone: 1080 by 1920 stays FullHD at 10 inches, and 1536 by
    /// 2048 is an Ipad at 10 but not at 5.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 5.5f, ScaleScreenType.FullHD)]
    [InlineData(1080, 1920, 10, ScaleScreenType.FullHD)]
    [InlineData(1284, 2778, 6.7f, ScaleScreenType.Promax)]
    [InlineData(1536, 2048, 10, ScaleScreenType.Ipad)]
    [InlineData(1536, 2048, 5, ScaleScreenType.FullHD)]
    public void Screens_fall_into_classes(float width, float height, float inches, ScaleScreenType type) =>
        DetectScreenSize.Classify(width, height, inches).ShouldBe(type);

    [Theory]
    [InlineData(1080, 2340, 0.33f)]
    [InlineData(1080, 1920, 0.39f)]
    [InlineData(1536, 2048, 0.51f)]
    public void Effects_of_buttons_suit_the_screen(float width, float height, float x) => EffectButton.ScaleFor(width, height).X.ShouldBe(x);

    /// <summary>
    /// The parent halves the width, so a scale of 2 restores it. A simple sprite also stretches to
    /// 3 in height, while a sliced one keeps a scale of 1 and takes the height into its own size.
    /// </summary>
    [Theory]
    [InlineData(SpriteMode.Simple, 2, 3)]
    [InlineData(SpriteMode.Sliced, 2, 1)]
    public void Sprites_take_a_size_in_the_world(SpriteMode mode, float scaleX, float scaleY)
    {
        var parent = stage.Scene.Add("Parent");
        parent.LocalScale = new Vector2(0.5f, 1);
        var sprite = new Stage.Nodes.Node("Tile", parent).Add<SpriteRenderer>();
        sprite.Sprite = new Sprite(Picture.FromPixels(100, 100, new byte[100 * 100 * 4]));
        sprite.Mode = mode;
        sprite.SetSize(1, 3);

        sprite.Bounds.Size.ShouldBe(new Vector2(1, 3));
        sprite.GetSizeY().ShouldBe(3);
        sprite.Node.LocalScale.ShouldBe(new Vector2(scaleX, scaleY));
    }
}
