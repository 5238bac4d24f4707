/*
 * Shrinks and darkens a node while it is pressed. PointerDown stores the scale and colour to come
 * back to, and isPressed says that they are owed. LetGo pays back the colour and tells its caller
 * whether to restore the scale, which an exit does gradually and disabling does at once.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.World;

namespace Game.Core;

/// <summary>Lets something of the world give way and darken under the finger, as the controls of the interface do.</summary>
public sealed class EffectButtonCtrl : Component, IPointerDown, IPointerExit
{
    private const float pressedScale = 0.94f;
    private const float pressedLight = 0.85f;
    private const float seconds = 0.1f;
    private SpriteRenderer? sprite;
    private Vector2 scale;
    private Tint colour;
    private bool isPressed;

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (isPressed)
            return;

        isPressed = true;
        // Ends a return still under way before the scale is read; otherwise a half-way value would
        // become the resting scale, and quick presses would shrink the node bit by bit.
        Tween.Stop(this, complete: true);
        scale = Node.LocalScale;
        Node.ScaleTo(scale * pressedScale, seconds).For(this);
        sprite = Node.GetBelow<SpriteRenderer>();
        if (sprite is null)
            return;

        colour = sprite.Colour;
        sprite.Colour = new Tint(colour.R * pressedLight, colour.G * pressedLight, colour.B * pressedLight, colour.A);
    }

    void IPointerExit.PointerExit(in Pointer pointer)
    {
        if (LetGo())
            Node.ScaleTo(scale, seconds).For(this);
    }

    protected override void Disabled()
    {
        // Also finishes a return after an exit, for which LetGo answers false.
        Tween.Stop(this, complete: true);
        if (LetGo())
            Node.LocalScale = scale;
    }

    private bool LetGo()
    {
        if (!isPressed)
            return false;

        isPressed = false;
        Tween.Stop(this);
        if (sprite is not null)
            sprite.Colour = colour;

        return true;
    }
}
