using Game.App;
using Game.Kit;
using Stage.Ui;

namespace Game.Onboarding;

// The kid's name, and what is wrong with one.
public sealed partial class KidModeProfilePopup
{
    private const int ShortestName = 2, LongestName = 12;
    private const float BetweenMessages = 0.5f;

    private static readonly string[] errorMessages = ["1282", "1283", "1284"];

    private TextField kidName = null!;

    /// <summary>The last name that was accepted.</summary>
    private string cacheKidName = "";

    private bool isPopupClosed = true;

    public bool CheckValidName(out string error)
    {
        var name = kidName.Text.Trim();
        error = BadWordFilterService.IsContainsBadWords(name) ? errorMessages[0]
            : name.Length == 0 ? errorMessages[1]
            : name.Length is < ShortestName or > LongestName ? errorMessages[2]
            : "";
        return error.Length == 0;
    }

    /// <summary>Keeps what was typed, or says why not.</summary>
    private bool TakeName(KidModeEventTracking.Location location)
    {
        if (!CheckValidName(out var error))
        {
            KidModeEventTracking.LogCreateNameInvalid(location);
            ShowMessagePopup(error, isEditting: true);
            return false;
        }
        KidModeEventTracking.LogCreateNameSuccess(location);
        Profile.kidProfileName = cacheKidName = kidName.Text;
        MessageBus.Annouce(MessageBusType.OnSetKidModeName, cacheKidName);
        return true;
    }

    private void InputField_EndEdit(string text)
    {
        if (State != KidModeProfilePopupState.ProfileSettings || !kidName.Interactable) return;
        kidName.Interactable = false;
        TakeName(KidModeEventTracking.Location.profile);
    }

    private void BeginEditing()
    {
        kidName.Interactable = true;
        kidName.Focus();
    }

    /// <summary>One message at a time, and none right after another.</summary>
    private void ShowMessagePopup(string message, bool isEditting)
    {
        if (!isPopupClosed) return;
        isPopupClosed = false;
        SV_Root.Instance.LoadPopup(nameof(MessagePopup), new MessagePopupData
        {
            type = MessagePopupType.Ok,
            title = Localization.Get("325"),
            content = Localization.Get(message),
            OnClose = () =>
            {
                if (errorMessages.Contains(message)) kidName.SetQuietly(cacheKidName);
                if (isEditting) BeginEditing();
                Async.Call(() => isPopupClosed = true, BetweenMessages);
            },
        });
    }
}
