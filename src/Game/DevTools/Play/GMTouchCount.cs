/*
 * Draws a number and up to five round marks for the fingers on the screen. Show makes the single
 * instance when it is first wanted and later only switches its node; Update reads the touches and
 * moves the marks.
 */
using System.Numerics;
using Game.Kit;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Shows over everything how many fingers touch the screen, with a mark at each.</summary>
public sealed class GMTouchCount : Component
{
    /// <summary>
    /// Far above the orders 900 and 880 of the tool windows, so the marks show over those too.
    /// </summary>
    private const int Order = 3900, Markers = 5;
    private const float MarkerSize = 140;

    private static GMTouchCount? shown;

    private readonly Box[] touchImgImages = new Box[Markers];
    private readonly Vector2[] touches = new Vector2[Markers];
    private Label count = null!;

    public static bool IsShown => shown is { IsLive: true };

    public static void Show(bool isShown)
    {
        // Made only when it is to be shown and none lives, so hiding what was never there makes
        // nothing.
        if (isShown && !shown.IsAlive()) shown = SceneTree.KeptScene.Add(nameof(GMTouchCount)).Add<GMTouchCount>();
        if (shown.IsAlive()) shown!.Node.IsOn = isShown;
    }

    protected override void Created()
    {
        Add<Canvas>().Order = Order;
        for (var i = 0; i < Markers; i++)
        {
            // Starts out of sight: with its middle at -200 and half its size 70, its edge ends at
            // -130.
            touchImgImages[i] = Node.AddBox("Touch" + i).PlaceMiddle(Anchor.BottomLeft, -200, -200, MarkerSize, MarkerSize);
            touchImgImages[i].AddPlain(Palette.Aqua.WithAlpha(0.5f), MarkerSize / 2);
        }
        count = Node.AddBox("Count").PlaceMiddle(Anchor.Top, 0, -80, 200, 90).AddLabel("", TypeScale.Headline.Centred());
        count.IsTarget = false;
    }

    protected override void Update()
    {
        var fingers = PointerHub.Touches(touches);
        // The label is set only when the number changes.
        if (count.Text != Digits[Math.Min(fingers, Digits.Length - 1)]) count.Text = Digits[Math.Min(fingers, Digits.Length - 1)];
        for (var i = 0; i < Math.Min(fingers, Markers); i++) touchImgImages[i].Position = touches[i];
    }

    /// <summary>
    /// Texts made once, from 0 to 10, so that Update builds none. More than ten fingers read as 10.
    /// </summary>
    private static readonly string[] Digits = [.. Enumerable.Range(0, 11).Select(static number => $"{number}")];
}
