using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A short notice below the header. It takes no touches and leaves by itself.</summary>
public sealed class Toast : Part
{
    private const float Low = 112, High = 190, Top = 196, Gap = 10, StaySeconds = 2.5f;
    private const int MostAtOnce = 2;

    /// <summary>Over all screens and pop-ups, below the cover between screens.</summary>
    private const int Order = 990;

    private static Canvas? canvas;

    private Image icon = null!;
    private Label text = null!;
    private Progress progress = null!;

    protected internal override Vector2 NaturalSize => new(920, Low);

    /// <summary>Shows a notice now; the oldest makes room for a third.</summary>
    public static Toast Show(Words words, string sign = "info")
    {
        if (!canvas.IsAlive()) canvas = SceneTree.KeptScene.Add("Toasts").Add<Canvas>(static it => it.Order = Order);
        var others = canvas!.Node.Children.Where(static it => !it.IsDestroyed).ToArray();
        for (var i = 0; i <= others.Length - MostAtOnce; i++) others[i].Destroy();
        var toast = canvas.Node.AddBox("Toast").BecomePart<Toast>();
        toast.text.Say(words);
        toast.icon.ShowIcon(sign, sign.Contains('/') ? null : Palette.Aqua);
        Stack();
        return toast;
    }

    /// <summary>Makes it higher, for how far something has come.</summary>
    public Toast With(int reached, int goal)
    {
        Box.Height = High;
        text.Box.Fill(132, 84, 40, 20);
        progress.Node.IsOn = true;
        progress.Show(reached, goal);
        Stack();
        return this;
    }

    protected internal override void Lay()
    {
        Box.Card();
        icon = Box.AddBox("Icon").PlaceMiddle(Anchor.Left, 76, 0, 72, 72).AddArt("icons/info");
        text = Box.AddBox("Text").Fill(132, 8, 40, 8).AddWords("", TypeScale.Text.Bold());
        progress = Box.AddPart<Progress>();
        progress.Box.FillBottom(40, 30, 132, 40);
        progress.Node.IsOn = false;
        Box.With<Group>(static group => (group.Alpha, group.BlocksPresses) = (0, false));
    }

    protected override void Started()
    {
        var group = Get<Group>()!;
        group.FadeTo(1, Motions.EnterSeconds).Ease(Ease.OutCubic).RealTime();
        Tween.Call(StaySeconds + Motions.EnterSeconds, () => Box.Leave().OnDone(Node.Destroy), this).RealTime();
    }

    private static void Stack()
    {
        var down = Top;
        for (var i = canvas!.Node.Children.Count - 1; i >= 0; i--)
        {
            if (canvas.Node.Children[i] is not { IsDestroyed: false } node) continue;
            var box = node.Box();
            box.PlaceMiddle(Anchor.Top, 0, -down - box.Height / 2, box.Width, box.Height);
            down += box.Height + Gap;
        }
    }
}
