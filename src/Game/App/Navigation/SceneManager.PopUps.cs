using Game.Analytics;
using Game.Config;
using Game.Music;
using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

// Pop-ups, the back key and the loading overlay.
public sealed partial class SceneManager
{
    private const float OverlayAlpha = 0.5f;

    /// <summary>The number of open scene pop-ups.</summary>
    public int popUpActive => Stack?.M_StackPopUp ?? 0;

    /// <summary>The back key does nothing, for the player has to wait.</summary>
    public bool blockBackBtn { get; set; }

    /// <summary>Opens a pop-up over everything that is there, with its data for <c>OnSet</c>.</summary>
    public void OpenPopup(Scenes popup, object? data = null)
    {
        if (LoadPopupWithStateView(popup, data))
            return;
        if (!Templates.HasScene(popup.GetName()))
        {
            LogV2.LogError($"Can't open popup: {popup.GetName()}. It has neither [Template(\"{InfoPrefabs.path}{popup.GetName()}\")] nor [SceneTemplate(\"{popup.GetName()}\")].");
            return;
        }
        AnalyticsHelper.Instance.LogOpenScene(popup.GetName());
        Stack?.PopUp(popup.GetName(), data);
    }

    /// <summary>Opens a scene as a pop-up that leaves what lies behind it bright.</summary>
    public void OpenPopupNoShield(Scenes popup, object? data = null)
    {
        AnalyticsHelper.Instance.LogOpenScene(popup.GetName());
        Stack?.PopUpNoShield(popup.GetName(), data);
    }

    /// <summary>Opens a view as a screen. Does nothing for what is a scene.</summary>
    public void OpenScreen(Scenes popup, object? data = null) => LoadScreenWithStateView(popup, data);

    /// <summary>Opens a pop-up if it is a view, and answers whether it is.</summary>
    public bool LoadPopupWithStateView(Scenes popup, object? data = null)
    {
        if (!InfoPrefabs.IsView(popup))
            return false;
        SV_Root.Instance.LoadPopup(popup.GetName(), data);
        return true;
    }

    /// <inheritdoc cref="LoadPopupWithStateView"/>
    public bool LoadScreenWithStateView(Scenes popup, object? data = null)
    {
        if (!InfoPrefabs.IsView(popup))
            return false;
        SV_Root.Instance.LoadScreen(popup.GetName(), data);
        return true;
    }

    /// <summary>Closes the scene pop-up in front, else the screen in front if another one lies below it.</summary>
    public void CloseScene()
    {
        MessageBus.Annouce(MessageBusType.OnPopupClose);
        Stack?.Close();
    }

    /// <summary>Closes a scene that closes itself: it may lie below others.</summary>
    internal void CloseScene(string name)
    {
        if (Stack?.PopUps.Contains(name) != true)
        {
            CloseScene();
            return;
        }
        MessageBus.Annouce(MessageBusType.OnPopupClose);
        Stack.ClosePopupWithName(name);
    }

    /// <summary>Closes a pop-up or view wherever it lies.</summary>
    public void ClosePopupWithName(string name)
    {
        if (SV_Root.IsInstanceValid() && SV_Root.Instance.IsOpen(name))
            SV_Root.Instance.Close(name);
        else
            Stack?.ClosePopupWithName(name);
    }

    /// <summary>Closes every scene pop-up at once.</summary>
    public void CloseAllPopup() => Stack?.CloseAllPopupok();

    public bool IsPopUpShow() => popUpActive > 0;

    public bool HasPopup() => Stack is { M_StackPopUp: > 0 };

    /// <summary>What the back key does where a scene has no answer of its own.</summary>
    public void KeyBackCall()
    {
        if (blockBackBtn || Stack is not { M_IsBusy: false } stack || stack.GetIsLoadingShield())
            return;
        if (stack.M_StackPopUp > 0)
            CloseScene();
        else if (CurrentScene == Scenes.ModeMenu)
            OpenScene(Scenes.MergeSceneUI_1, MergeSceneType.SOCIAL);
    }

    /// <summary>Asks whether to leave the game.</summary>
    public void QuitGame() => OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel
    {
        title = Localization.Get("364"),
        message = Localization.Get("367"),
        messageYes = Localization.Get("365"),
        messageNo = Localization.Get("366"),
        favoursNo = true,
        OnNoButtonClicked = () => { },
        OnYesButtonClicked = Loop.Quit,
    });

    /// <summary>Shows or hides the overlay that makes the player wait.</summary>
    /// <param name="timeOut">Seconds until it hides by itself and calls back; 0 for the usual time.</param>
    /// <param name="isLockScene">Only holds off touches, without a sign that something loads.</param>
    public void SetLoadingVisible(bool isActive, float timeOut = 0, NoParamCallback? callback = null, bool isLockScene = false)
    {
        if (isActive)
        {
            if (timeOut == 0 && ConfigManager.Instance.configs is { } tuning)
                timeOut = tuning.timeOutLoading;
            blockBackBtn = true;
            Stack?.ShowLoading(OverlayAlpha, timeOut, callback, isLockScene);
        }
        else
        {
            Stack?.HideLoading();
        }
    }

    public bool GetIsLoadingShield() => Stack?.GetIsLoadingShield() ?? false;

    /// <summary>Tells the player something that they have to know.</summary>
    public void Tell(Words title, Words message, Action? onClose = null) =>
        OpenPopup(Scenes.MessagePopup, new MessagePopupData { type = MessagePopupType.Ok, title = title.ToString(), content = message.ToString(), OnClose = onClose });

    /// <summary>Asks before something is lost. What keeps it is the highlighted answer.</summary>
    /// <param name="yes">What the two answers do, as keys of texts.</param>
    public void Ask(Words title, Words message, string yes, Action onYes, string no, Action? onNo = null) => OpenPopup(Scenes.MessagePopup, new MessagePopupData
    {
        type = MessagePopupType.YesNo,
        title = title.ToString(),
        content = message.ToString(),
        yesText = yes,
        OnYes = onYes,
        noText = no,
        OnNo = onNo,
        favoursNo = true,
    });

    /// <summary>Lets the parts of the game that know no screens speak to the player.</summary>
    private void ConnectMessages()
    {
        PreDownloadSongManager.ShowMessage = (title, message) => Tell(title, message);
        FullStorage.Met -= TellStorageIsFull;
        FullStorage.Met += TellStorageIsFull;
    }

    private static void TellStorageIsFull() => Instance.OpenPopup(Scenes.OverloadHardDisk);
}
