/*
 * Shows a dialog with one answer, whose words come from the message given to OnSet or, when that
 * has none, from a localized text. Agreeing and closing both go through Answer and differ only in
 * the callback and in the action that is logged.
 */
using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>An earlier hint that a song of the result can become a favourite. The list of screens opens it.</summary>
public sealed class PopupTutorialResultScreen : SVView
{
    private Dialog dialog = null!;
    private MessageBoxDataModel? messageData;

    public override void OnSet(object? data)
    {
        messageData = data as MessageBoxDataModel;
        dialog.Say(Words.Plain(messageData?.message ?? Localization.Get("Quest.Desc.Wishlist")), "262");
    }

    public void OnOkClicked() => Answer("click", messageData?.OnYesButtonClicked);

    /// <summary>
    /// The dialog's own way to close is wired to this too, so it counts as a No just like the back
    /// key.
    /// </summary>
    public override void OnKeyBack() => Answer("close", messageData?.OnNoButtonClicked);

    private void Answer(string action, Action? follows)
    {
        // The callback comes after the close, and an answer without a callback is still logged.
        OnClose();
        follows?.Invoke();
        AnalyticsHelper.Instance.LogNormalAnalytic("favorite_tutorial_show", "action", action);
    }

    [Template(InfoPrefabs.path + nameof(PopupTutorialResultScreen))]
    private static void Build(Node node) => node.Add<PopupTutorialResultScreen>(popup =>
    {
        popup.dialog = Dialog.Build(node, "262", popup.OnKeyBack);
        popup.dialog.Answer("Lesson.GotIt", popup.OnOkClicked, ButtonLook.Primary);
    });
}
