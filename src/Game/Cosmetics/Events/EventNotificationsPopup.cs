using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Tells that an event has begun. The player can start any song in its looks, or go to all songs.</summary>
public sealed class EventNotificationsPopup : SVView
{
    private const float PictureSide = 320;

    private Dialog dialog = null!;
    private Image picture = null!;
    private EventPopupItem time = null!;
    private bool isLeaving;

    public static void Show(EventNotice notice) => SV_Root.Instance.LoadPopup(nameof(EventNotificationsPopup), notice);

    public override void OnSet(object? data)
    {
        isLeaving = false;
        if (data is not EventNotice notice) return;
        dialog.Say(notice.Text, notice.Name);
        picture.ShowCover(notice.Picture);
        time.Show(notice.Start, notice.End);
    }

    public void PlayRandomSong()
    {
        if (isLeaving || Draw() is not { } song) return;
        isLeaving = true;
        SongStart.Play(song, "event", 0);
    }

    public void GoSongLists()
    {
        OnClose();
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.DISCOVERY);
    }

    /// <summary>One of those the player has bought, else any that is open.</summary>
    private static ConfigSongDataItem? Draw()
    {
        var songs = ConfigManager.Instance.configSongData?.records.FindAll(SongCardUGUI.checkSongUnlock) ?? [];
        var bought = songs.FindAll(PlayerDataService.Instance.IsSongPurchased);
        if (bought.Count > 0) songs = bought;
        return songs.Count == 0 ? null : songs[Random.Shared.Next(songs.Count)];
    }

    [Template(InfoPrefabs.path + nameof(EventNotificationsPopup))]
    private static void Build(Node node) => node.Add<EventNotificationsPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Event.Soon", popup.OnClose);
        var room = popup.dialog.Content.AddBox("Event");
        room.Height = PictureSide + 84;
        popup.picture = room.AddBox("Picture").PlaceMiddle(Anchor.Top, 0, -PictureSide / 2, PictureSide, PictureSide).AddCover(null);
        popup.time = room.AddBox("Time").FillBottom(56).AddLine("", TypeScale.Text.Centred().Bold(), Palette.Ice).Node.Add<EventPopupItem>();
        popup.dialog.Answer("Event.Songs", popup.GoSongLists);
        popup.dialog.Answer("Event.Play", popup.PlayRandomSong, ButtonLook.Primary);
    });
}
