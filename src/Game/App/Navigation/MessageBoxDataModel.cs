namespace Game.App;

/// <summary>A question for the player, with the texts as they are shown and what follows from each answer.</summary>
public sealed class MessageBoxDataModel
{
    public string? title;
    public string? message;

    /// <summary>Without a label the box has no such button.</summary>
    public string? messageYes;

    /// <summary>Yes was chosen; the box is still open.</summary>
    public Action? OnYesButtonClicked;
    public string? messageNo;
    public Action? OnNoButtonClicked;

    /// <summary>"No" is what most players want, such as to stay: its button is the highlighted one.</summary>
    public bool favoursNo;

    /// <summary>The box closes after a no or the back key.</summary>
    public Action? OnNoButtonComplete;

    /// <summary>The box closes after a yes.</summary>
    public Action? OnYesButtonComplete;

    /// <summary>Runs on the back key instead of closing; the box then has no close button.</summary>
    public Action? keyBack;

    public string? p1;
    public string? p2;
    public Action? action;

    /// <summary>The back key means yes, in boxes without <see cref="keyBack"/>.</summary>
    public bool needBackBtn;

    /// <summary>The back key runs <see cref="keyBack"/> and closes.</summary>
    public bool useKeyBackEvent;

    /// <summary>Above 0, the box closes by itself after so many seconds.</summary>
    public float timeAutoClose = -1;

    public MessageBoxDataModel()
    {
    }

    public MessageBoxDataModel(string? mess, Action? onyes, bool _backBtn = false)
    {
        message = mess;
        OnYesButtonClicked = onyes;
        needBackBtn = _backBtn;
    }

    public MessageBoxDataModel(string? mess, string? msY, Action? onY, string? meN, Action? onN, string? _title)
    {
        title = _title;
        message = mess;
        messageYes = msY;
        OnYesButtonClicked = onY;
        messageNo = meN;
        OnNoButtonClicked = onN;
    }
}
