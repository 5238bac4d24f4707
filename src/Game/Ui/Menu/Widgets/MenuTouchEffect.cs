using System.Numerics;
using Game.App;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A soft ring spreads wherever a finger lands in the menus, so that every touch is seen to arrive. The lanes have effects of their own.</summary>
public sealed class MenuTouchEffect : MonoSingleton<MenuTouchEffect>
{
    private const int Order = 970, Fingers = 6;
    private const float Size = 190, Smallest = 0.3f, Seconds = 0.4f, Brightness = 0.5f;

    private readonly Image[] rings = new Image[Fingers];
    private int next;

    public static void Start()
    {
        PointerHub.Pressing -= Take;
        PointerHub.Pressing += Take;
    }

    protected override void Created()
    {
        Node.Add<Canvas>(static canvas => canvas.Order = Order);
        for (var i = 0; i < rings.Length; i++) rings[i] = Node.AddBox("Ring").PlaceMiddle(Anchor.BottomLeft, 0, 0, Size, Size).AddArt("fx/ring", Palette.Ice.WithAlpha(0));
    }

    private static void Take(Pointer pointer)
    {
        if (SceneManager.Instance.CurrentScene != Scenes.GamePlay) Instance.Spread(pointer.Screen);
    }

    private void Spread(Vector2 screen)
    {
        var ring = rings[next++ % rings.Length];
        ring.Box.Position = Node.Box().FromScreen(screen) - Node.Box().Area.Min;
        Tween.Stop(ring);
        Tween.Number(0, 1, Seconds, part =>
        {
            ring.Alpha = Brightness * (1 - part);
            ring.Node.LocalScale = new Vector2(float.Lerp(Smallest, 1, part));
        }, ring).Ease(Ease.OutCubic).RealTime();
    }
}
