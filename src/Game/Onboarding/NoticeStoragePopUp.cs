using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>Tells the player that the device has no room left for a song.</summary>
public sealed class NoticeStoragePopUp : SSController
{
    public override void OnShow() => AnalyticsHelper.Instance.LogNormalAnalytic("Popup_outofmemory_show");

    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is { M_IsBusy: false })
            Back();
    }

    /// <summary>The song that did not fit cannot be played, so the player returns to where it was chosen.</summary>
    public void Back()
    {
        OnClose();
        if (SceneManager.Instance.CurrentScene is Scenes.GamePlay or Scenes.GamePlayOnline)
            SceneManager.Instance.OpenScene(SceneManager.Instance.BeforeScene);
    }

    public void OKTap()
    {
        Back();
        AnalyticsHelper.Instance.LogNormalAnalytic("Popup_outofmemory_OK");
    }

    [SceneTemplate(nameof(Scenes.OverloadHardDisk))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<NoticeStoragePopUp>(scene);
        Dialog.Build(root, "Storage.Title").Say("354").Answer("254", root.Get<NoticeStoragePopUp>()!.OKTap, ButtonLook.Primary);
    }
}
