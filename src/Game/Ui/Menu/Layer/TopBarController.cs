using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Shows in the menu's top bar who plays, and leads to their profile where there is one.</summary>
public sealed class TopBarController : Component
{
    /// <summary>Other screens have a way out at that place.</summary>
    private bool isAtHome = true;

    private bool isGoingHome = true, isNews;

    private Box atHome = null!;

    /// <summary>Raised with the place for what features add beside the portrait. It is seen on the menu only.</summary>
    public static event Action<Box>? Built;

    protected override void Created()
    {
        atHome = Node.AddBox("AtHome").Fill();
        Built?.Invoke(atHome);
    }

    protected override void Enabled()
    {
        RefreshIcon();
        this.Hear(MessageBusType.UserDataChanged, OnChanged);
        this.Hear(MessageBusType.SwitchGameMode, OnChanged);
        this.Hear(MessageBusType.OnChangeScene, OnChangeScene);
    }

    /// <summary>What belongs to the next screen waits until the old one is out of sight.</summary>
    protected override void Update()
    {
        // The cover only begins at the end of the frame.
        if (isNews || isGoingHome == isAtHome || SmoothSwichScene.IsOldInSight)
        {
            isNews = false;
            return;
        }
        isAtHome = isGoingHome;
        RefreshIcon();
    }

    private void OnChangeScene(Message message) => (isGoingHome, isNews) = (message.data is Scenes.MergeSceneUI_3, true);

    private void OnChanged(Message message) => RefreshIcon();

    private void RefreshIcon()
    {
        var art = "avatar/" + PlayerDataService.Instance.GetPlayerData().AvatarId;
        Node.Get<TopBar>()!.Show(Art.Has(art) ? art : null, OpenProfile);
        // A kid has a picture of their own, and nothing to spend.
        var isKid = ABTestManager.Instance.IsInKidMode;
        Node.Find(nameof(Portrait))!.IsOn = isAtHome && !isKid;
        Node.Find("Chips")!.IsOn = !isKid;
        atHome.Node.IsOn = isAtHome;
    }

    private static void OpenProfile()
    {
        if (Templates.Has(GameConsts.ResourcesPath.PROFILE_TAB_PREFAB)) MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.PROFILE);
    }
}
