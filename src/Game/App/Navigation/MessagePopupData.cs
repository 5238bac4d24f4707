namespace Game.App;

/// <summary>A message for the player, and what follows from each button.</summary>
public class MessagePopupData
{
    public MessagePopupType type;
    public string title = "";
    public string content = "";

    public Action? OnYes;

    /// <summary>"No" is what most players want, such as to stay: its button is the highlighted one.</summary>
    public bool favoursNo;

    /// <summary>What yes and no do, as keys of texts, instead of the plain words.</summary>
    public string yesText = "265";
    public string noText = "264";
    public Action? OnNo;
    public Action? OnConfirm;

    /// <summary>Runs after the message has closed, whatever closed it. What opens next opens from here.</summary>
    public Action? OnClose;

    /// <summary>The confirm button drops <see cref="OnClose"/>.</summary>
    public bool clearCloseCallback;
    public bool showClose = true;
    public Action? OnOK;
    public Action? OnHideComplete;
    public Action? OnShowComplete;
}
