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
    private PlaylistEventTracking.Location from;
    private Action? created;

    protected internal override Vector2 NaturalSize => new(300, 412);

    protected internal override void Lay()
    {
        card = Box.AddBox("Card").BecomePart<SongCard>().OnClick(Button_OnClick);
        card.Box.Fill();
    }

    public override void SetData(Playlist data, LayoutDiscovery l, Config.DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        card.Show(PlaylistManager.PictureOf(data), data.ShownName, Words.Count("Playlist.Songs", data.Count));
    }

    /// <param name="location">Where the cell stands, for reports.</param>
    /// <param name="done">A playlist was made.</param>
    public void SetAddPlaylistItem(LayoutDiscovery l, Config.DiscoveryCateModel? model, PlaylistEventTracking.Location location, Action done)
    {
        base.SetData(none, l, model);
        (from, created) = (location, done);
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
        GlobalService.Instance.createPlaylistLocation = from.ToString();
        PlaylistEventTracking.LogCreatePlaylistClick(from, "");
        CreatePlaylistViewController.Create(onClosed: view =>
        {
            // The player finds it among the others when they come back.
            if (view.hasUpdate) created?.Invoke();
        });
    }
}
