using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>
/// Several things earned together fill the screen: what for, each on a card of its own, one after another, and a button to take
/// them. A tap shows all at once. For a single thing there is <see cref="Reward"/>.
/// </summary>
public sealed class Rewards : Component, IPointerClick
{
    private const int PerRow = 3, MostRows = 3;
    private const float CardWidth = 304, CardHeight = 336, ArtSize = 176;
    private const float FirstAt = 0.3f, EachLater = 0.12f, DegreesASecond = 12, Dim = 0.95f;

    private readonly List<Box> cards = [];
    private Image burst = null!;
    private Label title = null!, below = null!;
    private Box table = null!;
    private ActionButton button = null!;

    /// <param name="root">The node of the view.</param>
    public static Rewards Build(Node root)
    {
        root.FadeAsView();
        var box = root.Box().Fill();
        return root.Add<Rewards>(rewards => rewards.Lay(box));
    }

    /// <param name="second">A line below the heading, such as a rank.</param>
    public Rewards Show(Words heading, Words second, IReadOnlyList<RewardPiece> pieces, Action taken, Words take = default)
    {
        title.Say(heading);
        below.Say(second);
        button.Show(take.IsEmpty ? "Kit.Take" : take, ButtonLook.Gold).OnClick(taken);
        foreach (var card in cards) card.Node.Destroy();
        cards.Clear();
        var count = Math.Min(pieces.Count, PerRow * MostRows);
        var rows = (count + PerRow - 1) / PerRow;
        for (var i = 0; i < count; i++)
        {
            var (row, inRow) = (i / PerRow, Math.Min(PerRow, count - i / PerRow * PerRow));
            var card = table.AddBox("Card").PlaceMiddle(Anchor.Middle, (i % PerRow - (inRow - 1) / 2f) * (CardWidth + Space.BetweenCards),
                ((rows - 1) / 2f - row) * (CardHeight + Space.BetweenCards), CardWidth, CardHeight);
            Lay(card, pieces[i]);
            cards.Add(card);
        }
        if (IsLive) Begin();
        return this;
    }

    protected override void Enabled() => Begin();

    protected override void Update() => burst.Node.LocalAngle = -DegreesASecond * (float)(Time.RealNow % 30);

    void IPointerClick.PointerClick(in Pointer pointer)
    {
        foreach (var card in cards) Tween.Stop(card.Node, complete: true);
        Tween.Stop(button.Box, complete: true);
        if (button.Node.Get<Group>() is { } group) Tween.Stop(group, complete: true);
    }

    private static void Lay(Box card, RewardPiece piece)
    {
        card.AddArt("ui/card");
        var place = card.AddBox("Art").PlaceMiddle(Anchor.Top, 0, -Space.InCard - ArtSize / 2, ArtSize, ArtSize);
        if (piece.IsPicture) place.AddCover(null).ShowPicture(piece.Art, "avatar/avatar_default");
        else place.Node.Add<Image>(static image => image.IsTarget = false).ShowPicture(piece.Art, "items/gift");
        if (piece.Mark != null) card.AddBox("Mark").PlaceMiddle(Anchor.Top, ArtSize / 2 - 8, -ArtSize, 84, 88).Node.Add<Image>(static image => image.IsTarget = false).ShowPicture(piece.Mark, "ranks/4");
        card.AddBox("Amount").FillBottom(56, 62, 12, 12).AddLine(piece.Amount, TypeScale.Text.Centred().Bold() with { Size = 44 }, Palette.Gold);
        card.AddBox("Name").FillBottom(44, 20, 12, 12).AddLine(piece.Name, TypeScale.Small.Centred(), Palette.QuietText);
    }

    private void Lay(Box box)
    {
        box.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(Dim)).IsTarget = true;
        burst = box.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 60, 1300, 1300).AddArt("fx/burst", Palette.Gold.WithAlpha(0.35f));
        burst.Blend = Blend.Additive;
        title = box.AddBox("Title").PlaceMiddle(Anchor.Top, 0, -270, 920, 180).AddWords("", TypeScale.Headline.Centred());
        below = box.AddBox("Below").PlaceMiddle(Anchor.Top, 0, -398, 920, 60).AddLine("", TypeScale.Text.Centred(), Palette.QuietText);
        table = box.AddBox("Table").PlaceMiddle(Anchor.Middle, 0, 10, 1000, 1080);
        button = box.AddPart<ActionButton>("Take");
        button.Box.PlaceMiddle(Anchor.Bottom, 0, 220, 760, KidMode.HeightOf(ActionButton.MainHeight));
    }

    private void Begin()
    {
        for (var i = 0; i < cards.Count; i++) cards[i].Node.Reward(FirstAt + i * EachLater);
        button.Box.Enter(delay: FirstAt + cards.Count * EachLater);
    }
}
