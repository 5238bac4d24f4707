using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>The switch between kid mode and the whole game, in the menu's top bar. In kid mode the kid's picture and name stand beside it.</summary>
public sealed class KidModeToggle : Part
{
    private Portrait kidModeAvatar = null!;
    private Switch toggle = null!;
    private Label words = null!;

    protected internal override Vector2 NaturalSize => new(1000, Header.Height);

    private static bool IsInKidMode => ABTestManager.Instance.IsInKidMode;

    internal static void Start()
    {
        TopBarController.Built -= AddTo;
        TopBarController.Built += AddTo;
        SettingSceneMerge.PlayRowsLaid -= KidModeRow.AddTo;
        SettingSceneMerge.PlayRowsLaid += KidModeRow.AddTo;
    }

    public void Refresh()
    {
        Node.IsOn = ABTestManager.Instance.IsABTestKidMode;
        toggle.Show(IsInKidMode);
        kidModeAvatar.Node.IsOn = IsInKidMode;
        if (IsInKidMode) SetKidModeAvatarName();
        else words.Say("Kid.Switch");
    }

    protected internal override void Lay()
    {
        kidModeAvatar = Box.AddPart<Portrait>("KidAvatar").Wide(96).At(Anchor.Left, 88, 0);
        kidModeAvatar.Box.AddBox("Press").Fill().With<Image>(static area => area.Colour = Tint.Clear);
        kidModeAvatar.Box.Tappable(static () => KidModeController.OpenProfile(KidModeProfilePopupState.ProfileSettings)).Reach = Space.ReachOf(96);
        toggle = Box.AddPart<Switch>().At(Anchor.Left, 236, 0);
        toggle.Toggle.OnChange(_ =>
        {
            // It shows the other mode once the game is in it.
            toggle.Show(IsInKidMode);
            KidModeController.OnToggleValueChanged();
        });
        words = Box.AddBox("Words").FillLeft(300, 316).AddLine("Kid.Switch", TypeScale.Small.Bold());
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.OnSetKidModeAvatar, OnSetKidModeAvatar);
        this.Hear(MessageBusType.OnSetKidModeName, OnSetKidModeName);
        this.Hear(MessageBusType.SwitchGameMode, OnSwitched);
        Refresh();
    }

    private static void AddTo(Box bar)
    {
        bar.AddPart<KidModeToggle>().Box.Fill();
        KidModeController.RestoreMode();
    }

    private void SetKidModeAvatarName()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var avatars = ConfigManager.Instance.configKidModeAvatar?.GetAvatars() ?? [];
        if (profile.kidModeAvatarId < 1 && avatars.Count > 0) profile.kidModeAvatarId = avatars[0].id;
        kidModeAvatar.Show(avatars.Find(avatar => avatar.id == profile.kidModeAvatarId)?.square_cover);
        words.Say(Words.Plain(avatars.Count > 0 ? profile.kidProfileName : ""));
    }

    private void OnSetKidModeAvatar(Message message) => kidModeAvatar.Show(message.data as string);

    private void OnSetKidModeName(Message message) => words.Say(Words.Plain(message.data as string));

    private void OnSwitched(Message message) => Refresh();
}
