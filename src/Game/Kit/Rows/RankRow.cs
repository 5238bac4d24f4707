using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A player's place in a ranking.</summary>
public sealed class RankRow : TapPart
{
    public const float Height = 132;

    private const float PrizeSize = 96;

    private Image face = null!, medal = null!, flag = null!;
    private Label place = null!, name = null!, score = null!;
    private Portrait portrait = null!;
    private Box? prize;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        medal = Box.AddBox("Medal").PlaceMiddle(Anchor.Left, 66, 0, 72, 72).AddArt("ranks/1");
        place = Box.AddBox("Place").PlaceMiddle(Anchor.Left, 66, 0, 92, 72).AddLabel("", TypeScale.Text.Centred().Bold().Number());
        portrait = Box.AddPart<Portrait>().Wide(96).At(Anchor.Left, 172, 0);
        flag = Box.AddBox("Flag").PlaceMiddle(Anchor.Left, 268, 0, 48, 32).AddArt("flag-quib/unknown");
        name = Box.AddBox("Name").AddLine("", TypeScale.Text);
        score = Box.AddBox("Score").FillRight(260, Space.InCard).AddLabel("", TypeScale.Text.OnTheRight().Bold().Number() with { Size = 40 });
        TakeTaps();
    }

    /// <param name="rank">From 1; 0 for one who has none yet.</param>
    /// <param name="points">Below 0 for none at all.</param>
    /// <param name="country">Its code in two letters; without one no flag shows.</param>
    /// <param name="isOwn">The player's own row. <see cref="OwnRank"/> keeps it in sight.</param>
    public RankRow Show(int rank, string player, string? art, int points, string? country = null, bool isOwn = false)
    {
        face.Sprite = Art.Sprite(isOwn ? "ui/card-selected" : "ui/card");
        medal.Node.IsOn = rank is >= 1 and <= 3;
        if (medal.Node.IsOn) medal.Sprite = Art.Sprite($"ranks/{rank}");
        place.Text = medal.Node.IsOn ? "" : rank > 0 ? rank.ToString("N0") : "–";
        portrait.Show(art, isGold: rank == 1);
        name.Say(Words.Plain(player));
        score.Text = points >= 0 ? points.ToString("N0") : "–";
        flag.ShowFlag(country);
        Arrange();
        return this;
    }

    /// <summary>Says the place other than by its number. Say it after each <see cref="Show"/>.</summary>
    public RankRow Place(string text)
    {
        place.Text = text;
        return this;
    }

    /// <summary>What the rank brings, at the right. Say it after each <see cref="Show"/>; null for nothing.</summary>
    public RankRow Prize(string? art, Action? clicked = null)
    {
        if (prize == null && art == null) return this;
        prize ??= Box.AddBox("Prize").PlaceMiddle(Anchor.Right, -Space.InCard - PrizeSize / 2, 0, PrizeSize, PrizeSize);
        prize.Node.IsOn = art != null;
        if (art != null) prize.Node.GetOrAdd<Image>().Sprite = Art.Sprite(art);
        prize.Tappable(() => clicked?.Invoke()).Reach = Space.ReachOf(PrizeSize);
        Arrange();
        return this;
    }

    private void Arrange()
    {
        var right = Space.InCard + (prize?.Node.IsOn == true ? PrizeSize + 16 : 0);
        score.Box.FillRight(260, right);
        name.Box.Fill(flag.Node.IsOn ? 308 : 244, 0, score.PreferredSize.X + right + 24, 0);
    }
}
