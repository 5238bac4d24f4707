using System.Collections;
using Game.App;
using Stage.Routines;

namespace Game.Kit;

/// <summary>A question with two answers in the opener's own words, such as whether to leave the game.</summary>
public sealed partial class MessageBoxPopupNew : SVView
{
    private MessageBoxDataModel? messageData;
    private Routine? timer;

    public override void OnSet(object? data)
    {
        messageData = data as MessageBoxDataModel;
        card.Close.IsOn = messageData?.keyBack == null;
        RefreshUI();
        if (ViewState == SVState.Ready)
            StartTimer();
    }

    public void RefreshUI()
    {
        card.Say(Words.Ready(messageData?.message), Words.Ready(messageData?.title));
        ShowAnswers(messageData);
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        StartTimer();
    }

    public void OnYesButtonClicked() => Answer(messageData?.OnYesButtonClicked, isConfirm: true);

    public void OnNoButtonClicked() => Answer(messageData?.OnNoButtonClicked, isConfirm: false);

    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is { } stack && (stack.M_IsBusy || stack.GetIsLoadingShield()))
            return;
        if (messageData?.keyBack is { } keyBack)
        {
            keyBack();
            card.Close.IsOn = false;
            return;
        }
        Answer(null, isConfirm: false);
    }

    private void Answer(Action? clicked, bool isConfirm)
    {
        clicked?.Invoke();
        // Closing may bring back an earlier question in this box.
        var answered = messageData;
        OnClose();
        HandleOnCloseComplete(answered, isConfirm);
    }

    private static void HandleOnCloseComplete(MessageBoxDataModel? answered, bool isConfirm) =>
        (isConfirm ? answered?.OnYesButtonComplete : answered?.OnNoButtonComplete)?.Invoke();

    /// <summary>Another question in the same box has a time of its own, or none.</summary>
    private void StartTimer()
    {
        timer?.Stop();
        timer = messageData is { timeAutoClose: > 0 and var seconds } ? Run(delay2Close(seconds)) : null;
    }

    private IEnumerator delay2Close(float time)
    {
        yield return Wait.Seconds(time);
        OnClose();
    }
}
