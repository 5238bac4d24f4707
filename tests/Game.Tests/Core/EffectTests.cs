/*
 * Checks three visual effects by running frames and reading back the result: the colours a
 * gradient writes to its material, the scale of a bubble, and the scale and click of a button in
 * the world. The scale tests look once in the middle of the movement and once after it, so an
 * effect that does nothing fails as well.
 */
using System.Numerics;
using Game.Core;
using Stage.Drawing;
using Stage.World;

namespace Game.Tests.Core;

public sealed class EffectTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_gradient_takes_named_colours_and_keeps_the_others()
    {
        var sprite = stage.Scene.Add("Tile").Add<SpriteRenderer>();
        sprite.Alpha = 0.5f;
        var gradient = sprite.Node.Add<SpriteGradient>(gradient => gradient.colorInfos.Add(new() { name = "fever", colors = [Tint.Black] }));
        gradient.SetColor(new Tint(1, 0, 0), new Tint(0, 1, 0));

        gradient.Refresh("holder");
        // No entry is called "holder", so the colours from SetColor stay; the sprite's alpha of
        // 0.5 replaces their own.
        Colours().ShouldBe((new Tint(1, 0, 0, 0.5f), new Tint(0, 1, 0, 0.5f)));
        gradient.Refresh("fever");
        // The "fever" entry has a single colour, which goes to the bottom, while the top keeps its
        // red.
        Colours().ShouldBe((new Tint(1, 0, 0, 0.5f), new Tint(0, 0, 0, 0.5f)));

        (Tint, Tint) Colours() => (sprite.Material!.GetColour("_TopColor"), sprite.Material.GetColour("_BottomColor"));
    }

    [Fact]
    public void A_bubble_ends_at_its_own_size_and_can_be_broken_off()
    {
        var bubble = stage.Scene.Add("Card").Add<EffectBubbleUI>();
        bubble.StartBubbleEffect();
        stage.Seconds(0.2);
        bubble.Node.LocalScale.ShouldNotBe(Vector2.One);
        // Started again while the scale is off; the effect must not take that scale for the node's
        // own size.
        bubble.StartBubbleEffect();
        stage.Seconds(1);
        bubble.Node.LocalScale.ShouldBe(Vector2.One);

        bubble.StartBubbleEffect();
        stage.Seconds(0.2);
        // Switching the node off in mid-effect has to restore the scale at once, as no frame
        // follows.
        bubble.Node.IsOn = false;
        bubble.Node.LocalScale.ShouldBe(Vector2.One);
    }

    [Fact]
    public void A_button_in_the_world_gives_way_and_comes_back()
    {
        using var touch = new TouchStage();
        touch.Scene.Add("Camera").Add<Camera2D>();
        var clicks = 0;
        var button = touch.Scene.Add("Button").Add<SpriteButton>(button => button.OnButtonClicked += () => clicks++);
        // The press is aimed at the middle of the screen, and the button is hit through this
        // collider.
        button.Node.Add<BoxCollider>(collider => collider.Size = new Vector2(2, 2));
        touch.Frames();

        var middle = new Vector2(Screen.Width / 2, Screen.Height / 2);
        touch.Press(middle);
        touch.Seconds(0.3);
        button.Node.LocalScale.X.ShouldBe(0.9f, 0.001);
        touch.Release(middle);
        touch.Seconds(0.3);
        button.Node.LocalScale.ShouldBe(Vector2.One);
        clicks.ShouldBe(1);
    }
}
