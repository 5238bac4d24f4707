using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A short notice below the header. It takes no touches and leaves by itself.</summary>
public sealed class Toast : Part
{
    private const float Low = 112, High = 190, Top = 196, Gap = 10, StaySeconds = 2.5f, TextLeft = 132;
    private const int MostAtOnce = 2;

    /// <summary>Over all screens and pop-ups, below the cover between screens.</summary>
    private const int Order = 990;

    private static Canvas? canvas;

    private Image icon = null!;
    private Label text = null!, below = null!;
    private Progress progress = null!;

    /// <summary>Whoever made it brings it in and out.</summary>
    public bool IsMovedByOwner { get; set; }

    protected internal override Vector2 NaturalSize => new(920, Low);

    /// <summary>Shows a notice now; the oldest makes room for a third.</summary>
    public static Toast Show(Words words, string sign = "info")
    {
        if (!canvas.IsAlive()) canvas = SceneTree.KeptScene.Add("Toasts").Add<Canvas>(static it => it.Order = Order);
        var others = canvas!.Node.Children.Where(static it => !it.IsDestroyed).ToArray();
        for (var i = 0; i <= others.Length - MostAtOnce; i++) others[i].Destroy();
        var toast = canvas.Node.AddBox("Toast").BecomePart<Toast>();
        toast.Say(words, sign);
        Stack();
        return toast;
    }

    public Toast Say(Words words, string sign = "info")
    {
        text.Say(words);
        icon.ShowIcon(sign, sign.Contains('/') ? null : Palette.Aqua);
        return this;
    }

    /// <summary>Makes it higher, for how far something has come.</summary>
    /// <param name="second">A quiet line below the first.</param>
    public Toast With(int reached, int goal, Words second = default)
    {
        Box.Height = High;
        below.Say(second);
        text.Box.Fill(TextLeft, second.IsEmpty ? 84 : 122, 40, 20);
        progress.Node.IsOn = true;
        progress.Show(reached, goal);
        if (!IsMovedByOwner) Stack();
        return this;
    }

    protected internal override void Lay()
    {
        Box.Card();
        icon = Box.AddBox("Icon").PlaceMiddle(Anchor.Left, 76, 0, 72, 72).AddArt("icons/info");
        text = Box.AddBox("Text").Fill(TextLeft, 8, 40, 8).AddWords("", TypeScale.Text.Bold());
        below = Box.AddBox("Below").FillBottom(40, 82, TextLeft, 40).AddLine("", TypeScale.Small, Palette.QuietText);
        progress = Box.AddPart<Progress>();
        progress.Box.FillBottom(40, 30, TextLeft, 40);
        progress.Node.IsOn = false;
        Box.With<Group>(static group => (group.Alpha, group.BlocksPresses) = (0, false));
    }

    protected override void Started()
    {
        if (IsMovedByOwner) return;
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
