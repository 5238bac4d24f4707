using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>
/// A song as it stands in every list: what it is, whether it is open, new or played, and what it costs. Its cover plays a
/// preview, its heart makes it a favourite, and a tap anywhere else plays the song or does what opens it.
/// <code>list.Kind = PartBoxes.Rows&lt;SongCardUGUI&gt;((card, i) => card.Show(songs[i], "search", i + 1));</code>
/// </summary>
public partial class SongCardUGUI : ItemInSongList
{
    private static readonly Tint colorBGPreviewSong = Tint.Lerp(Tint.White, Palette.Aqua, 0.55f);

    private ConfigSongDataItem? model;
    private SongRow row = null!;
    private Image tagFace = null!, previewSign = null!;
    private Label tag = null!;

    /// <summary>Raised with each play, before the song is handed over.</summary>
    public event Action<SongCardUGUI, ConfigSongDataItem>? OnSongPlayClicked;

    /// <summary>Told the song before it is played from a button that opens levels.</summary>
    public Action<ConfigSongDataItem>? callBefore { get; set; }

    /// <summary>The place in its list, from 1.</summary>
    public int tempPos { get; set; }

    /// <summary>Which list the song is played from.</summary>
    public string from { get; set; } = "";

    public int TxtIndex { get; set; }

    public bool isLock { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, SongRow.Height);

    public ConfigSongDataItem? Model
    {
        get => model;
        set
        {
            model = value;
            if (value == null) return;
            RefreshItemView();
            CheckCommonSongStatus();
        }
    }

    /// <param name="from">Which list it is played from.</param>
    /// <param name="position">Its place there, from 1.</param>
    public SongCardUGUI Show(ConfigSongDataItem song, string from = "", int position = 0)
    {
        (this.from, tempPos, TxtIndex) = (from, position, position);
        Model = song;
        return this;
    }

    /// <summary>Whether it is open, and the tag.</summary>
    public virtual void RefreshItemView()
    {
        isLock = !checkSongUnlock(model!);
        ProcessTag();
    }

    /// <summary>Everything that may change while the card is in sight.</summary>
    public virtual void CheckCommonSongStatus()
    {
        var song = model!;
        var played = PlayerDataService.Instance.GetSongData(song);
        row.Show(song.coverUrl, song.songName, song.ShownSinger, DifficultyOf(song), Math.Max(0, played?.star ?? 0), played?.crown ?? 0, Math.Max(0, played?.score ?? 0));
        if (isLock) ShowLock(song);
        ShowHeart();
        CheckPreviewStatus();
    }

    protected internal override void Lay()
    {
        row = Box.AddBox("Row").BecomePart<SongRow>().OnClick(OnTap);
        row.Box.Fill();
        var cover = Box.AddBox("Preview").PlaceMiddle(Anchor.Left, 95, 0, 138, 138);
        cover.With<Image>(static area => area.Colour = Tint.Clear);
        var disc = cover.AddBox("Disc").PlaceMiddle(Anchor.BottomRight, -26, 26, 60, 60);
        disc.AddArt("ui/disc");
        previewSign = disc.AddBox("Sign").PlaceMiddle(Anchor.Middle, 0, 2, 32, 32).AddArt("icons/sound");
        cover.Tappable(TogglePreview);
        tagFace = Box.AddBox("Tag").AddArt("ui/tag-new");
        tag = tagFace.Box.AddBox("Text").Fill().AddWords("", TypeScale.Tab, Palette.NightBlue);
    }

    protected override void Enabled()
    {
        foreach (var kind in previewKinds) this.Hear(kind, OnPreviewChanged);
        this.Hear(MessageBusType.UnlockSongWithVideo, OnUnlockSongWithVideo);
        this.Hear(MessageBusType.FavoriteChanged, OnFavoriteChanged);
        if (model != null) CheckCommonSongStatus();
    }

    /// <summary>Some tags say how hard a song is. That is no news, and stands below the artist.</summary>
    internal static Words DifficultyOf(ConfigSongDataItem song) => song.typeSong?.ToLowerInvariant() switch
    {
        "easy" => "954",
        "normal" => "955",
        "hard" or "expert" => "956",
        _ => default,
    };

    private void ProcessTag()
    {
        var word = model!.typeSong;
        tagFace.Node.IsOn = !string.IsNullOrEmpty(word) && DifficultyOf(model).IsEmpty;
        if (!tagFace.Node.IsOn) return;
        var isNew = word.Equals("new", StringComparison.OrdinalIgnoreCase);
        var isKnown = isNew || word.Equals("hot", StringComparison.OrdinalIgnoreCase);
        tagFace.Sprite = Art.Sprite(isNew ? "ui/tag-new" : isKnown ? "ui/tag-hot" : "ui/round");
        tagFace.Colour = isKnown ? Tint.White : LabelConfig.GetLabelColor(word);
        tag.Colour = isNew ? Palette.NightBlue : Palette.Text;
        tag.Say(Words.Plain(word));
        tagFace.Box.Place(Anchor.TopLeft, 14, -14, Math.Max(84, tag.PreferredSize.X + 28), 40);
    }
}
