using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;

namespace Game.Onboarding;

/// <summary>The kid's profile: a picture and a name, the PIN and the settings. The first time it asks for the name, then for the picture.</summary>
public sealed partial class KidModeProfilePopup : SVView
{
    private List<ConfigKidModeAvatarModel> avatarModels = [];
    private KidModeProfilePopupData popupData = new();
    private int avatarIndex = -1;

    private static PlayerDataModel Profile => PlayerDataService.Instance.GetPlayerData();

    private KidModeProfilePopupState State
    {
        get => popupData.state;
        set
        {
            popupData.state = value;
            InitUI();
            PlayerDataService.Instance.ForceSave(true);
        }
    }

    private bool IsPasswordNotSet => State == KidModeProfilePopupState.ProfileSettings && !DevicePasscode.IsInUse;

    public override void OnSet(object? data)
    {
        KidModeController.IsIntroduced = true;
        popupData = data as KidModeProfilePopupData ?? new KidModeProfilePopupData();
        if (avatarModels.Count == 0)
        {
            avatarModels = ConfigManager.Instance.configKidModeAvatar?.GetAvatars() ?? [];
            GenerateAvatarToggles();
        }
        avatarIndex = Math.Max(0, avatarModels.FindIndex(static avatar => avatar.id == Profile.kidModeAvatarId));
        cacheKidName = Profile.kidProfileName;
        kidName.SetQuietly(cacheKidName);
        State = popupData.state;
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        SetCurrentAvatar();
        if (State == KidModeProfilePopupState.OnboardingName) BeginEditing();
        if (!popupData.showSetting) return;
        popupData.showSetting = false;
        SettingsView.Open();
    }

    public override void OnAfterHide()
    {
        base.OnAfterHide();
        PlayerDataService.Instance.ForceSave(true);
    }

    /// <summary>The back key needs a name too.</summary>
    public override void OnKeyBack() => ButtonClose_OnClick();

    public void ButtonClose_OnClick()
    {
        if (CheckValidName(out var error)) OnClose();
        else ShowMessagePopup(error, isEditting: true);
    }

    public void ButtonDone_OnClick()
    {
        if (State == KidModeProfilePopupState.OnboardingAvatar)
        {
            LogAvatar();
            OnClose();
        }
        else if (State == KidModeProfilePopupState.OnboardingName && TakeName(KidModeEventTracking.Location.intro))
        {
            State = KidModeProfilePopupState.OnboardingAvatar;
        }
    }

    protected override void Enabled()
    {
        base.Enabled();
        DevicePasscode.onEvaluatePolicyFinished += OnEvaluatePolicyFinished;
        this.Hear(MessageBusType.UserProfileClose, OnForceClose);
    }

    protected override void Disabled()
    {
        base.Disabled();
        DevicePasscode.onEvaluatePolicyFinished -= OnEvaluatePolicyFinished;
    }

    private void OnForceClose(Message message) => OnClose();

    private void Choose(int index)
    {
        if (index == avatarIndex) return;
        avatarIndex = index;
        SetCurrentAvatar();
        if (State == KidModeProfilePopupState.ProfileSettings) LogAvatar();
    }

    private void SetCurrentAvatar()
    {
        if (avatarIndex >= avatarModels.Count) return;
        ShowAvatars();
        var avatar = avatarModels[avatarIndex];
        Profile.kidModeAvatarId = avatar.id;
        MessageBus.Annouce(MessageBusType.OnSetKidModeAvatar, avatar.square_cover);
    }

    private void LogAvatar()
    {
        if (avatarIndex < avatarModels.Count) KidModeEventTracking.LogAvatarChosen(avatarModels[avatarIndex].id, avatarModels[avatarIndex].position);
    }

    private void OnEvaluatePolicyFinished(string message)
    {
        KidModeEventTracking.LogPasswordPermissionAccept(KidModeEventTracking.Location.profile, message);
        if (message == DevicePasscode.SUCCESS)
        {
            DevicePasscode.IsInUse = true;
            Toast.Show("1312", "lock");
        }
        else if (message.Contains(DevicePasscode.CANCELED))
        {
            ShowMessagePopup("1292", isEditting: false);
        }
        buttonSetupPassword.Node.IsOn = IsPasswordNotSet;
    }
}
