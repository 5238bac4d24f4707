using Game.Analytics;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Lets the player choose between the profile of this device and the one at the server.</summary>
public sealed class NewConflictDataPopup : SVView
{
    private ConflictDataHandle? dataServer;
    private Dialog dialog = null!;
    private Row device = null!, server = null!;
    private bool isComplete;

    public override bool InstantNewWhenGet => true;

    public override void OnSet(object? data)
    {
        dataServer = data as ConflictDataHandle;
        if (dataServer == null)
        {
            OnClose();
            return;
        }
        isComplete = false;
        Show(device, "user", "Cloud.Device", PlayerDataService.Instance.GetPlayerData());
        Show(server, "globe", "Cloud.Server", dataServer.data);
        MessageBus.Annouce(MessageBusType.UserProfileClose);
    }

    /// <summary>Takes the server's copy.</summary>
    public void OnYesBtnTap() => Choose(isUsingServer: true);

    /// <summary>Keeps the profile of this device.</summary>
    public void OnUsingLocaldata() => Choose(isUsingServer: false);

    public override void OnKeyBack() => CloseSync();

    /// <summary>Closes; without an answer nobody is signed in, and both copies stay as they are.</summary>
    public void CloseSync()
    {
        if (!isComplete)
        {
            FacebookManager.Instance.Leave(isUndecided: true);
            PlayerDataService.Instance.UnlinkFacebook();
            MessageBus.Annouce(MessageBusType.FacebookLoginFailed);
        }
        OnClose();
        MessageBus.Annouce(MessageBusType.OnConflictDataPopupClosed);
    }

    private void Choose(bool isUsingServer)
    {
        if (isComplete || dataServer == null) return;
        isComplete = true;
        dataServer.callbackResult(isUsingServer);
        AnalyticsHelper.Instance.LogDataSyncPopupShow(isUsingServer);
        CloseSync();
    }

    private static void Show(Row row, string icon, string title, PlayerDataModel profile) =>
        row.Show(title, icon, second: Words.Of("Cloud.Holds", profile.GetTotalStar(), profile.Coin, profile.Ruby));

    [Template(InfoPrefabs.path + nameof(Scenes.NewConflictDataPopup))]
    private static void Build(Node node) => node.Add<NewConflictDataPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Cloud.Title", popup.CloseSync);
        popup.dialog.Say("Cloud.Text");
        popup.device = popup.dialog.Content.AddPart<Row>("Device").OnClick(popup.OnUsingLocaldata);
        popup.server = popup.dialog.Content.AddPart<Row>("Server").OnClick(popup.OnYesBtnTap);
    });
}
