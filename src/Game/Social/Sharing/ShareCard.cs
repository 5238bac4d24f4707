using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Social;

/// <summary>The picture that goes out: what it is about, the player between two others, and the name of the game.</summary>
public sealed class ShareCard : Part
{
    private const float Side = 60;

    private Label title = null!, second = null!;
    private Image picture = null!;
    private Box drawn = null!;
    private readonly RankRow[] rows = new RankRow[3];

    protected internal override Vector2 NaturalSize => new(960, 960);

    protected internal override void Lay()
    {
        drawn = Box.AddBox("Drawn").Fill();
        // The sky keeps its shape; its moon stays above the card, and its horizon between the rows and the name of the game.
        drawn.AddBox("Sky").PlaceMiddle(Anchor.Middle, 0, -45, 1152, 2048).AddArt("stage/aurora");
        drawn.AddBox("Shade").Fill().AddPlain(Palette.NightBlue.WithAlpha(0.5f));
        drawn.AddBox("Glow").PlaceMiddle(Anchor.Top, 0, -120, 1100, 700).AddArt("stage/aurora-1", Palette.Lilac.WithAlpha(0.5f)).Blend = Blend.Additive;
        title = drawn.AddBox("Title").FillTop(90, 84, Side, Side).AddLine("", TypeScale.Headline.Centred());
        second = drawn.AddBox("Second").FillTop(50, 178, Side, Side).AddLine("", TypeScale.Text.Centred(), Palette.Ice);
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i] = drawn.AddPart<RankRow>();
            rows[i].Box.FillTop(RankRow.Height, 276 + i * (RankRow.Height + Space.BetweenRows), Side, Side);
        }
        var sign = drawn.AddBox("Game").PlaceMiddle(Anchor.Bottom, 0, 116, 440, 110);
        sign.AddArt("brand/wordmark").PreserveAspect = true;
        Box.With<Mask>(static mask => mask.Radius = Palette.Radius);
        picture = Box.AddBox("Picture").Fill().AddArt("stage/aurora");
        picture.PreserveAspect = true;
    }

    public void Show(ShareDataRepones data)
    {
        (drawn.Node.IsOn, picture.Node.IsOn) = (true, false);
        var own = data.rawDataUser.Find(static row => row.me);
        title.Say(own is { rank: > 0 } ? Words.Of("Share.Rank", own.rank) : "Share.Me");
        second.Say(data.songName is { Length: > 0 } song ? Words.Plain(song) : data.typeScene is nameof(TYPESCENESHARE.friendLeaderboard) or nameof(TYPESCENESHARE.rankUp) ? "Share.Friends" : "Share.World");
        var shown = data.rawDataUser.OrderBy(static row => row.rank).Take(rows.Length).ToArray();
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Node.IsOn = i < shown.Length;
            if (i < shown.Length) rows[i].Show(shown[i].rank, shown[i].name, shown[i].art, PointsOf(shown[i]), isOwn: shown[i].me);
        }
    }

    public void Show(IResultShareRequest made)
    {
        (drawn.Node.IsOn, picture.Node.IsOn) = (false, true);
        picture.ShowPicture(made.image, "stage/aurora");
    }

    /// <summary>A place that nobody has yet has no points either.</summary>
    private static int PointsOf(RawDataUserShare row) => row.art == null && !row.me ? -1 : row.score;
}
