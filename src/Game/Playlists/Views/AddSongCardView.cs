using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>A song that can be ticked: to go into a playlist, or out of it.</summary>
public sealed class AddSongCardView : TapPart
{
    private const float Height = 132, CoverSize = 100, DiscSize = 76;

    private Image face = null!, cover = null!, disc = null!, sign = null!;
    private Label songName = null!, artistName = null!;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        cover = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, 16 + CoverSize / 2, 0, CoverSize, CoverSize).AddCover(null);
        songName = Box.AddBox("Song").FillTop(48, 20, 140, 130).AddLine("", TypeScale.Text.Bold());
        artistName = Box.AddBox("Artist").FillTop(42, 70, 140, 130).AddLine("", TypeScale.Small, Palette.QuietText);
        var button = Box.AddBox("Add").PlaceMiddle(Anchor.Right, -66, 0, DiscSize, DiscSize);
        disc = button.AddArt("ui/disc");
        sign = button.AddBox("Sign").PlaceMiddle(Anchor.Middle, 0, 2, 40, 40).AddArt("icons/plus");
        TakeTaps();
    }

    public AddSongCardView Show(ConfigSongDataItem song, StateButtonAdd state)
    {
        cover.ShowCover(song.coverUrl);
        songName.Say(Words.Plain(song.songName));
        artistName.Say(song.ShownSinger);
        SetStateButtonAdd(state);
        return this;
    }

    public void SetStateButtonAdd(StateButtonAdd state)
    {
        face.Sprite = Art.Sprite(state is StateButtonAdd.Added or StateButtonAdd.Removed ? "ui/card-selected" : "ui/card");
        disc.Node.IsOn = true;
        disc.Colour = state == StateButtonAdd.CannotAdd ? Tint.Clear : Tint.White;
        var (icon, colour) = state switch
        {
            StateButtonAdd.CanAdd => ("plus", Palette.Text),
            StateButtonAdd.Added => ("check", Palette.Mint),
            StateButtonAdd.CanRemove => ("minus", Palette.Text),
            StateButtonAdd.Removed => ("trash", Palette.Rose),
            _ => ("check", Palette.QuietText),
        };
        sign.ShowIcon(icon, colour);
    }
}
