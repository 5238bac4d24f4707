using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A song on the shelf, with how hard it is and what the player reached on it.</summary>
public sealed class SongShelfRow : Component
{
    public const float Height = 190;

    private readonly Image[] marks = new Image[3];
    private Image cover = null!;
    private Label title = null!, artist = null!, difficulty = null!, best = null!;
    private ConfigSongDataItem? song;

    public void Show(ConfigSongDataItem shown)
    {
        song = shown;
        cover.ShowCover(shown.coverUrl);
        title.Text = shown.songName;
        var word = AbtestController.Instance.GetOptionAb(ABName.AB_SHOW_DIFFICULTY) >= 0 ? shown.GetDifficultText() : "";
        // Nobody knows who plays on the player's own recordings.
        (artist.Text, difficulty.Text) = shown.singerName.Length > 0 ? (shown.singerName, word) : (word, "");

        var played = PlayerDataService.Instance.GetSongData(shown);
        var (count, art) = played is { crown: > 0 } ? (played.crown, "stars/crown") : (played?.star ?? 0, "stars/star");
        for (var i = 0; i < marks.Length; i++) marks[i].Sprite = Art.Sprite(i < count ? art : art + "-off");
        var score = MultiplierSystem.IsUsingMultiplier ? Math.Max(played?.scoreMult ?? 0, played?.score ?? 0) : played?.score ?? 0;
        best.Text = score > 0 ? score.ToString("N0") : "";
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

        var small = TypeScale.Small with { Wrap = false, SmallestSize = 20 };
        row.title = card.AddBox("Song").Fill(192, 104, 230, 26)
            .AddLabel("", TypeScale.Text with { Size = 40, Weight = FontWeight.SemiBold, Wrap = false, SmallestSize = 24 });
        row.artist = card.AddBox("Artist").Fill(192, 66, 230, 86).AddLabel("", small, Palette.QuietText);
        row.difficulty = card.AddBox("Difficulty").Fill(192, 26, 230, 126).AddLabel("", small with { Size = 24, Weight = FontWeight.SemiBold }, Palette.Aqua);

        for (var i = 0; i < row.marks.Length; i++)
            row.marks[i] = card.AddBox("Mark").PlaceMiddle(Anchor.Right, -172 + i * 60, 16, 56, 56).AddArt("stars/star-off");
        row.best = card.AddBox("Best").PlaceMiddle(Anchor.Right, -112, -44, 200, 40)
            .AddLabel("", small with { Align = TextAlign.Center, EvenDigits = true }, Palette.Gold);
    }
}
