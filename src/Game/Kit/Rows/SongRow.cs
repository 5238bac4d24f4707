using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A song in a list, with how hard it is and what the player reached on it.</summary>
public sealed class SongRow : TapPart
{
    public const float Height = 190;

    private const float TextLeft = 192, TextRight = 230, MarksAt = -118;

    private const float HeartAt = -62, HeartSize = 56, HeartRoom = 92;

    private Image cover = null!;
    private Label title = null!, artist = null!, note = null!, score = null!;
    private SongStars stars = null!;
    private Group picture = null!;
    private Image sign = null!;
    private Image? heart;
    private Action<bool>? hearted;
    private bool isHearted;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        var frame = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, 26 + 69, 0, 138, 138);
        picture = frame.With<Group>();
        cover = frame.AddCover(null);
        title = Box.AddBox("Song").AddLine("", TypeScale.Text.Bold());
        artist = Box.AddBox("Artist").AddLine("", TypeScale.Small, Palette.QuietText);
        note = Box.AddBox("Note").AddLine("", TypeScale.Small with { Size = TypeScale.Smallest, Weight = FontWeight.SemiBold }, Palette.Aqua);
        stars = Box.AddPart<SongStars>();
        score = Box.AddBox("Score").AddLabel("", TypeScale.Small.Centred().Bold().Number(), Palette.Gold);
        sign = Box.AddBox("Sign").AddArt("icons/lock", Palette.QuietText);
        TakeTaps();
    }

    /// <summary>A song with the player's own stars and best score.</summary>
    public SongRow Show(ConfigSongDataItem song)
    {
        var word = AbtestController.Instance.GetOptionAb(ABName.AB_SHOW_DIFFICULTY) >= 0 ? song.GetDifficultText() : "";
        var played = PlayerDataService.Instance.GetSongData(song);
        return Show(song.coverUrl, song.songName, song.ShownSinger, Words.Plain(word), played?.star ?? 0, played?.crown ?? 0, played?.GetBestScore() ?? 0);
    }

    public SongRow Show(string? art, string name, Words singer, Words below, int reached, int crowns, int best)
    {
        cover.ShowCover(art);
        title.Say(Words.Plain(name));
        artist.Say(singer);
        note.Say(below);
        stars.Show(reached, crowns);
        (stars.Node.IsOn, sign.Node.IsOn, picture.Alpha, note.Colour) = (true, false, 1, Palette.Aqua);
        score.Text = best > 0 ? best.ToString("N0") : "";
        Arrange();
        return this;
    }

    /// <summary>What keeps the song closed, in place of its stars; call it after <c>Show</c>.</summary>
    /// <param name="icon">lock or video; none leaves the place free.</param>
    public SongRow ShowLocked(string? icon, Words need)
    {
        (stars.Node.IsOn, picture.Alpha, note.Colour, score.Text) = (false, 0.45f, Palette.Gold, "");
        sign.ShowIcon(icon, icon == "lock" ? Palette.QuietText : Palette.Gold);
        note.Say(need);
        Arrange();
        return this;
    }

    /// <summary>A heart at the right that the player switches.</summary>
    public SongRow Heart(bool isOn, Action<bool> changed)
    {
        (isHearted, hearted) = (isOn, changed);
        if (heart == null)
        {
            heart = Box.AddBox("Heart").PlaceMiddle(Anchor.Right, HeartAt, 0, HeartSize, HeartSize).AddArt("icons/heart");
            heart.Box.Tappable(() => hearted?.Invoke(!isHearted)).Reach = Space.ReachOf(HeartSize);
        }
        heart.ShowIcon(isOn ? "heart-full" : "heart", isOn ? Palette.Rose : Palette.QuietText);
        Arrange();
        return this;
    }

    /// <summary>The lines that are there stand around the middle: nobody knows who plays on the player's own recordings.</summary>
    private void Arrange()
    {
        Span<(Label Line, float Height)> lines = [(title, 52), (artist, 42), (note, 40)];
        var height = 0f;
        foreach (var (line, high) in lines) height += line.Text.Length > 0 ? high : 0;
        var top = (Height - height) / 2;
        var taken = heart?.Node.IsOn == true ? HeartRoom : 0;
        stars.At(Anchor.Right, MarksAt - taken, score.Text.Length > 0 ? 20 : 0);
        score.Box.PlaceMiddle(Anchor.Right, MarksAt - taken, -40, 200, 44);
        sign.Box.PlaceMiddle(Anchor.Right, MarksAt - taken, 0, 64, 64);
        foreach (var (line, high) in lines)
        {
            line.Node.IsOn = line.Text.Length > 0;
            if (!line.Node.IsOn) continue;
            line.Box.FillTop(high, top, TextLeft, TextRight + taken);
            top += high;
        }
    }
}
