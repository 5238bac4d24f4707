/*
 * Offers an album for tickets with one button that has two meanings. While the album is locked,
 * OnAnswer buys it through OnUnLock, and Refresh then changes the button; the next tap plays the
 * first song. Ownership is not stored here but asked of PlayerDataService each time.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Opens a popular album, which costs tickets and no diamonds, and then plays its first song.</summary>
public sealed class UnlockPupolar : SVView
{
    private Dialog dialog = null!;
    private Image cover = null!;
    private ActionButton answer = null!;
    private ConfigSongPackItem? pack;

    /// <summary>
    /// Null without an album, in which case the text stays empty and no song is started.
    /// </summary>
    private ConfigSongDataItem? Song => pack?.GetSongChildByIndex(0);

    private bool IsUnlocked => pack != null && PlayerDataService.Instance.IsBoughtPack(pack.id.ToString());

    /// <param name="data">The album.</param>
    public override void OnSet(object? data)
    {
        pack = data as ConfigSongPackItem;
        cover.ShowCover(Song?.coverUrl);
        AnalyticsHelper.Instance.LogNormalAnalytic("popular_unlock_show");
        Refresh();
    }

    public void OnUnLock()
    {
        if (pack == null) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("popular_unlock_click", "from", "popup");
        // Announced only after a purchase that succeeded. Refresh runs in both cases, and after a
        // refusal it shows the price again.
        if (PlayerDataService.Instance.BuySongPackByET(pack)) MessageBus.Annouce(MessageBusType.BuySongPackByET);
        Refresh();
    }

    private void OnAnswer()
    {
        // Decided at the tap, so the tap that buys does not also play.
        if (!IsUnlocked) OnUnLock();
        else if (Song is { } song) SongStart.Play(song, "songlist", 1);
    }

    private void Refresh()
    {
        dialog.Say(Words.Plain(Song is { } song ? $"{song.songName} - {song.ShownSinger}" : ""), Words.Plain(pack?.ShownName));
        answer.Show(IsUnlocked ? "31" : Words.Of("Album.Unlock", pack?.priceET ?? 0), ButtonLook.Primary);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.UnlockPopularPopup))]
    private static void Build(Node node) => node.Add<UnlockPupolar>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Albums", popup.OnClose);
        popup.cover = popup.dialog.AddCover();
        // These words are provisional: OnSet calls Refresh, which sets them by ownership.
        popup.answer = popup.dialog.Answer("31", popup.OnAnswer, ButtonLook.Primary);
    });
}
