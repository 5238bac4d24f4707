using Game.App;

namespace Game.Kit;

/// <summary>The one pop-up for questions and notices: a title, a text and a row of buttons that the opener chooses.</summary>
public partial class MessagePopup : SVView
{
    protected Dialog card { get; set; } = null!;

    /// <summary>What is shown now; none once the pop-up has begun to close.</summary>
    protected MessagePopupData? messageData { get; private set; }

    public override void OnSet(object? data)
    {
        messageData = data as MessagePopupData ?? messageData;
        if (messageData == null)
        {
            LogV2.LogWarning("Data is null!");
            messageData = new MessagePopupData();
        }
        card.Say(Words.Plain(messageData.content), Words.Plain(messageData.title));
        ShowAnswers(messageData);
        card.Close.IsOn = messageData.showClose;
    }

    public void OnYesBtnClicked() => Answer(messageData?.OnYes);

    public void OnNoBtnClicked() => Answer(messageData?.OnNo);

    public void OnOkClicked() => Answer(messageData?.OnOK);

    public void OnConfirmClicked()
    {
        if (messageData == null) return;
        messageData.OnConfirm?.Invoke();
        if (messageData is { clearCloseCallback: true }) messageData.OnClose = null;
        OnClose();
    }

    /// <summary>Closes first and calls back then: the opener may open the next pop-up from there.</summary>
    public override void OnClose()
    {
        if (messageData is not { } closing) return;
        base.OnClose();
        // A message that lay below this one has come back with its own data by now.
        if (messageData == closing) messageData = null;
        closing.OnClose?.Invoke();
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        messageData?.OnShowComplete?.Invoke();
    }

    public override void OnAfterHide()
    {
        base.OnAfterHide();
        messageData?.OnHideComplete?.Invoke();
    }

    private void Answer(Action? action)
    {
        if (messageData == null) return;
        action?.Invoke();
        OnClose();
    }
}
