using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Device;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>Leads to the newest version of the game. Where it is required there is no other way on.</summary>
public sealed class RequireUpdatePopup : SVView
{
    private Dialog card = null!;
    private ActionButton notNow = null!;
    private RequireUpdatePopupData shown = new();

    public sealed class RequireUpdatePopupData
    {
        public MessagePopupData messageData = new();
        public bool isForceUpdate;
    }

    public override void OnSet(object? data)
    {
        shown = data as RequireUpdatePopupData ?? shown;
        card.Say(Words.Plain(shown.messageData.content), Words.Plain(shown.messageData.title));
        card.Close.IsOn = notNow.Node.IsOn = !shown.isForceUpdate;
    }

    public void ButtonUpdate_OnClick()
    {
        RequireUpdatePopupHandler.Log(shown.isForceUpdate ? "force_update_click" : "optional_update_click",
            shown.isForceUpdate ? RequireUpdatePopupHandler.Config.forceVersion : RequireUpdatePopupHandler.Config.optionalVersion);
        Browser.Open(ConfigManager.Instance.configsFrb?.linkUpdateGame);
    }

    public void ButtonNotNow_OnClick()
    {
        RequireUpdatePopupHandler.Log("optional_update_cancel", RequireUpdatePopupHandler.Config.optionalVersion);
        OnClose();
    }

    /// <summary>Behind a required update there is no game to return to.</summary>
    public override void OnClose()
    {
        if (shown.isForceUpdate) SceneManager.Instance.QuitGame();
        else base.OnClose();
    }

    [Template("StateView/Popups/" + nameof(RequireUpdatePopup))]
    private static void Build(Node node) => node.Add<RequireUpdatePopup>(popup =>
    {
        popup.card = Dialog.Build(node, close: popup.ButtonNotNow_OnClick);
        popup.notNow = popup.card.Answer("Update.Later", popup.ButtonNotNow_OnClick);
        popup.card.Answer("Update.Now", popup.ButtonUpdate_OnClick, ButtonLook.Primary);
    });
}
