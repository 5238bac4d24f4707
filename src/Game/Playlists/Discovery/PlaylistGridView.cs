using System.Numerics;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>A playlist as a card; or the way to a new one.</summary>
public sealed class PlaylistGridView : BaseDiscoveryItem<Playlist>
{
    /// <summary>Stands for the playlist that is still to be made.</summary>
    private static readonly Playlist none = new();

    private SongCard card = null!;

    protected internal override Vector2 NaturalSize => new(300, 412);

    protected internal override void Lay()
    {
        card = Box.AddBox("Card").BecomePart<SongCard>().OnClick(Button_OnClick);
        card.Box.Fill();
    }

    public override void SetData(Playlist data, LayoutDiscovery l, Config.DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        card.Show(PlaylistManager.PictureOf(data), Words.Plain(data.name), Words.Of("Playlist.Songs", data.Count));
    }

    public void SetAddPlaylistItem(LayoutDiscovery l, Config.DiscoveryCateModel? model)
    {
        base.SetData(none, l, model);
        card.Show("playlists/new", "1391");
    }

    private void Button_OnClick()
    {
        if (_data != none && _data != null)
        {
            GlobalService.Instance.SetDiscoverySubLoc(_model, "", 0);
            PlaylistViewController.Create(_data.id, "discovery");
            return;
        }
        const PlaylistEventTracking.Location from = PlaylistEventTracking.Location.discovery;
        GlobalService.Instance.createPlaylistLocation = from.ToString();
        PlaylistEventTracking.LogCreatePlaylistClick(from, "");
        CreatePlaylistViewController.Create();
    }
}
