using System.Numerics;
using Game.Config;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A song, an album or an artist as a cover with two lines below, on a shelf or in two columns.</summary>
public sealed class SongCard : TapPart
{
    private const float TextHeight = 112, LockSize = 56;

    private Image cover = null!, tagFace = null!;
    private Label title = null!, second = null!, tag = null!;
    private Group picture = null!;
    private Image padlock = null!;

    protected internal override Vector2 NaturalSize => new(300, 300 + TextHeight);

    protected internal override void Lay()
    {
        var frame = Box.AddBox("Frame").Fill(0, TextHeight, 0, 0);
        var shade = frame.AddBox("Cover").Fill();
        picture = shade.With<Group>();
        cover = shade.AddCover(null);
        padlock = frame.AddBox("Lock").PlaceMiddle(Anchor.Middle, 0, 0, LockSize, LockSize).AddArt("icons/lock");

        tagFace = frame.AddBox("Tag").AddArt("ui/tag-new");
        tag = tagFace.Box.AddBox("Text").Fill().AddWords("", TypeScale.Tab, Palette.NightBlue);
        title = Box.AddBox("Title").FillBottom(48, 48).AddLine("", TypeScale.Text.Bold());
        // A little wider than its card, and the most famous composer of all is named whole.
        second = Box.AddBox("Second").FillBottom(44, 4, 0, -4).AddLine("", TypeScale.Small, Palette.QuietText);
        TakeTaps();
    }

    /// <param name="tagged">A word on the cover, such as "New".</param>
    public SongCard Show(ConfigSongDataItem song, Words tagged = default, bool isLocked = false) =>
        Show(song.coverUrl, Words.Plain(song.songName), song.ShownSinger, tagged, isLocked);

    public SongCard Show(string? art, Words name, Words below = default, Words tagged = default, bool isLocked = false, bool isHot = false)
    {
        cover.ShowCover(art);
        title.Say(name);
        second.Say(below);
        picture.Alpha = isLocked ? 0.45f : 1;
        padlock.Node.IsOn = isLocked;
        tagFace.Node.IsOn = !tagged.IsEmpty;
        if (tagged.IsEmpty) return this;
        tagFace.Sprite = Art.Sprite(isHot ? "ui/tag-hot" : "ui/tag-new");
        tag.Say(tagged);
        tagFace.Box.Place(Anchor.TopLeft, 12, -12, Math.Max(96, tag.PreferredSize.X + 36), 44);
        return this;
    }

    /// <summary>As wide as that, the cover square above its two lines; 488 for two columns.</summary>
    public SongCard Wide(float width)
    {
        Box.Size = new Vector2(width, width + TextHeight);
        return this;
    }
}
