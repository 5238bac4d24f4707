using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.Results;

/// <summary>Tells how many songs a pack has brought, and leads to them.</summary>
public sealed class MessageBuyNewSongPopup : SVView
{
    private Dialog dialog = null!;
    private ConfigSongPackItem? pack;

    /// <param name="data">The pack, or only how many songs.</param>
    public override void OnSet(object? data)
    {
        pack = data as ConfigSongPackItem;
        var count = pack == null ? data as int? ?? 0 : PlayerDataService.Instance.CountUnplayed(pack.SongIDs);
        dialog.Say(count > 0 ? Words.Ready(Localization.Get("320").Replace("-", $"<color=#00A2F4FF><b>{count}</b></color>")) : "Songs.New");
    }

    public void ClickOk()
    {
        if (SceneTree.Find<MergeSceneUI_3>() is { } menu)
        {
            menu.Navigate(pack == null
                ? new NavigateData { mergeScene = MergeSceneType.HOME }
                : new NavigateData { mergeScene = MergeSceneType.DISCOVERY, paths = ["ALBUM", pack.id.ToString()] });
        }
        else SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
    }

    public override void OnKeyBack() => ClickOk();

    [Template(InfoPrefabs.path + nameof(Scenes.MessageBuyNewSongPopup))]
    private static void Build(Node node) => node.Add<MessageBuyNewSongPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Songs.New", close: popup.OnClose);
        popup.dialog.Answer("Songs.New.Go", popup.ClickOk, ButtonLook.Primary);
    });
}
