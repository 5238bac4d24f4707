using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>
/// Something earned fills the screen: a burst of gold, the thing itself, how much of it, and a button to take it, one after
/// another. A tap shows all at once. Taken, it flies to where it is kept.
/// </summary>
public sealed class Reward : Component, IPointerClick
{
    private const float BurstAt = 0.12f, ItemAt = 0.18f, AmountAt = 0.5f, ButtonAt = 0.7f;
    private const float DegreesASecond = 12, FlySeconds = 0.6f;
    private const int Pieces = 6;

    /// <summary>The words of the screen behind are not to be read through it.</summary>
    private const float Dim = 0.95f;

    private Box item = null!;
    private Image burst = null!, picture = null!;
    private Label title = null!, amount = null!;
    private ActionButton button = null!;
    private Action? taken;
    private string art = "";
    private bool isTaken;

    /// <summary>Where the pieces fly to, such as <see cref="CurrencyChip.Target"/>; without it they fade where they are.</summary>
    public Box? FliesTo { get; set; }

    /// <param name="root">The node that <see cref="SSRoot.Build{T}"/> made, or that of a view.</param>
    public static Reward Build(Node root)
    {
        var box = root.Get<SSRoot>() != null ? new Node("Canvas", root).Add<Canvas>().Node.AddBox("Reward").Fill() : root.Box().Fill();
        root.FadeAsView();
        return box.Node.Add<Reward>(reward => reward.Lay(box));
    }

    /// <param name="art">The thing, such as "items/diamond".</param>
    /// <param name="count">How many of it; 0 says none.</param>
    /// <param name="done">After it was taken and has arrived.</param>
    public Reward Show(string art, int count, Words heading, Action done, Words take = default)
    {
        (this.art, taken, isTaken) = (art, done, false);
        picture.Sprite = Art.Sprite(Parts.ArtOf(art));
        title.Say(heading);
        amount.Text = count > 0 ? $"+{count:N0}" : "";
        button.Show(take.IsEmpty ? "Kit.Take" : take, ButtonLook.Gold);
        if (IsLive) Begin();
        return this;
    }

    /// <summary>What stands below the thing in place of its number, such as a rank.</summary>
    public Reward Say(Words words)
    {
        amount.Say(words);
        return this;
    }

    /// <summary>What the thing is given for, in place of its number.</summary>
    public Reward Explain(Words why)
    {
        (amount.Style, amount.Colour) = (TypeScale.Text.Centred(), Palette.QuietText);
        return Say(why);
    }

    protected override void Enabled() => Begin();

    protected override void Update() => burst.Node.LocalAngle = -DegreesASecond * (float)(Time.RealNow % 30);

    void IPointerClick.PointerClick(in Pointer pointer) => Finish();

    private void Lay(Box box)
    {
        box.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(Dim)).IsTarget = true;
        burst = box.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 180, 900, 900).AddArt("fx/burst", Palette.Gold.WithAlpha(0.8f));
        burst.Blend = Blend.Additive;
        title = box.AddBox("Title").PlaceMiddle(Anchor.Middle, 0, 560, 900, 160).AddWords("", TypeScale.Headline.Centred());
        // Covers have round corners here too.
        item = box.AddBox("Item").PlaceMiddle(Anchor.Middle, 0, 180, 360, 360);
        item.With<Mask>(static mask => mask.Radius = Palette.Radius);
        picture = item.AddBox("Picture").Fill().AddArt("items/gift");
        amount = box.AddBox("Amount").PlaceMiddle(Anchor.Middle, 0, -80, 800, 100).AddLabel("", TypeScale.Headline.Centred().Number(), Palette.Gold);
        button = box.AddPart<ActionButton>("Take").OnClick(Take);
        button.Box.PlaceMiddle(Anchor.Bottom, 0, 300, 760, KidMode.HeightOf(ActionButton.MainHeight));
    }

    private void Begin()
    {
        isTaken = false;
        burst.Node.Reward(BurstAt);
        // The one that was taken before has switched both off.
        item.Node.IsOn = button.Node.IsOn = true;
        item.Node.Reward(ItemAt);
        amount.Box.Enter(delay: AmountAt);
        button.Box.Enter(delay: ButtonAt);
    }

    private void Finish()
    {
        foreach (var part in (object[])[burst.Node, item.Node, amount.Box, amount.Node.Get<Group>()!, button.Box, button.Node.Get<Group>()!])
            Tween.Stop(part, complete: true);
    }

    private void Take()
    {
        if (isTaken) return;
        isTaken = true;
        Finish();
        button.Box.Leave();
        item.Node.IsOn = false;
        var end = FliesTo is { IsDestroyed: false } target ? target.PointTo(this.Box(), target.Area.Center) : item.Position;
        for (var i = 0; i < Pieces; i++) Fly(end, i);
        Tween.Call(FlySeconds + Pieces * 0.03f, () => taken?.Invoke(), this).RealTime();
    }

    /// <summary>Out to the side first, then in an arc to its place.</summary>
    private void Fly(Vector2 end, int index)
    {
        var piece = this.Box().AddBox("Piece").PlaceMiddle(Anchor.Middle, 0, 180, 140, 140);
        piece.AddArt(Parts.ArtOf(art));
        var (start, aside) = (piece.Position, new Vector2(MathF.Cos(index * MathF.Tau / Pieces), MathF.Sin(index * MathF.Tau / Pieces)) * 320);
        Tween.Number(0, 1, FlySeconds, at =>
        {
            var out1 = start + aside;
            piece.Position = Vector2.Lerp(Vector2.Lerp(start, out1, at), Vector2.Lerp(out1, end, at), at);
            piece.Node.LocalScale = new Vector2(float.Lerp(1, 0.45f, at));
        }, piece).Ease(Ease.InOutQuad).Delay(index * 0.03f).RealTime().OnDone(piece.Node.Destroy);
    }
}
