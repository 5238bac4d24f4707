using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A song on the shelf, with the stars it has brought.</summary>
public sealed class SongShelfRow : Component
{
    public const float Height = 190;

    private readonly Image[] stars = new Image[3];
    private Image cover = null!;
    private Label title = null!, artist = null!;
    private ConfigSongDataItem? song;

    public void Show(ConfigSongDataItem shown)
    {
        song = shown;
        cover.Sprite = Art.Has(shown.coverUrl) ? Art.Sprite(shown.coverUrl) : null;
        (title.Text, artist.Text) = (shown.songName, shown.singerName);
        var won = PlayerDataService.Instance.GetTotalStarWithSongId(shown);
        for (var i = 0; i < stars.Length; i++) stars[i].Sprite = Art.Sprite(i < won ? "stars/star" : "stars/star-off");
    }

    private void Play()
    {
        if (song == null) return;
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "song_list", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    public static void Build(Node node)
    {
        var row = node.Add<SongShelfRow>();
        var card = node.Box();
        card.AddArt("ui/card").IsTarget = true;
        node.Add<Button>().OnClick(row.Play);
        row.cover = card.AddBox("Cover").PlaceMiddle(Anchor.Left, 96, 0, 138, 138).AddCover(null);
        row.title = card.AddBox("Song").Fill(192, 88, 230, 34)
            .AddLabel("", TypeScale.Text with { Size = 40, Weight = FontWeight.SemiBold, Wrap = false, SmallestSize = 24 });
        row.artist = card.AddBox("Artist").Fill(192, 38, 230, 98).AddLabel("", TypeScale.Small with { Wrap = false, SmallestSize = 20 }, Palette.QuietText);
        for (var i = 0; i < row.stars.Length; i++)
            row.stars[i] = card.AddBox("Star").PlaceMiddle(Anchor.Right, -172 + i * 60, 0, 56, 56).AddArt("stars/star-off");
    }
}
