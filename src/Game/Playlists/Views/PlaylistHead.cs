using System.Numerics;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>A playlist's picture, how full it is, and what can be done with it.</summary>
public sealed class PlaylistHead : Part
{
    private const float CoverSize = 216, DiscSize = 104, Gap = 20;

    private Image cover = null!;
    private Label count = null!;
    private Box actions = null!;

    protected internal override Vector2 NaturalSize => new(1000, CoverSize);

    protected internal override void Lay()
    {
        cover = Box.AddBox("Cover").Place(Anchor.Left, 0, 0, CoverSize, CoverSize).AddCover(null);
        count = Box.AddBox("Count").FillTop(52, 22, CoverSize + 32).AddLine("", TypeScale.Text, Palette.QuietText);
        actions = Box.AddBox("Actions").FillBottom(DiscSize, 8, CoverSize + 32);
        actions.With<HorizontalLayout>(static line => line.Spacing = Gap);
    }

    public PlaylistHead Show(Playlist playlist, int songs)
    {
        cover.ShowCover(PlaylistManager.PictureOf(playlist));
        count.Say(playlist.IsPersistent ? Words.Count("Playlist.Songs", songs) : Words.Plain($"{songs}/{PlaylistManager.Instance.LimitSongsPerPlaylist}"));
        return this;
    }

    /// <summary>A round button more; the answer is its surface.</summary>
    public Image AddAction(string name, string icon, Action clicked)
    {
        var disc = actions.AddBox(name);
        disc.Size = new Vector2(DiscSize);
        disc.AddRoundButton(icon, clicked);
        return disc.Get<Image>()!;
    }
}
