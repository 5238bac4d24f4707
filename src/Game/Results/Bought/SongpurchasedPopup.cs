using Game.App;
using Game.Config;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Results;

/// <summary>A song was bought, and can be played right away.</summary>
public sealed class SongpurchasedPopup : SVView
{
    private const string Lesson = "TUTORIAL_BUY_PREMIUM_SONG";

    private Dialog dialog = null!;
    private Image cover = null!;
    private ConfigSongDataItem? song;
    private bool isArmed;

    /// <param name="data">The song.</param>
    public override void OnSet(object? data)
    {
        song = data as ConfigSongDataItem;
        Preferences.SetInt(Lesson, 0);
        isArmed = true;
        cover.ShowCover(song?.coverUrl);
        var parts = Localization.Get("318").Split('-');
        dialog.Say(Words.Ready(parts.Length > 1 ? $"{parts[0].Trim()}\n{parts[1].Trim()}" : parts[0]),
            Words.Plain(Localization.Get("317").Replace("-", song?.songName ?? "")));
    }

    public void ClickPlay()
    {
        if (!isArmed) return;
        isArmed = false;
        if (song == null) OnClose();
        else SongStart.Play(song, "song_purchased", 1);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.SongPurchasedPopup))]
    private static void Build(Node node) => node.Add<SongpurchasedPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "317", close: popup.OnClose);
        popup.cover = popup.dialog.AddCover();
        popup.dialog.Answer("549", popup.OnClose);
        popup.dialog.Answer("31", popup.ClickPlay, ButtonLook.Primary);
    });
}
