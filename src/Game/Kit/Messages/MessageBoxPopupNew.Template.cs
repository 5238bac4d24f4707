using Game.App;
using Stage.Nodes;

namespace Game.Kit;

public sealed partial class MessageBoxPopupNew
{
    private Dialog card = null!;
    private ActionButton yes = null!;
    private ActionButton no = null!;

    [Template("StateView/Popups/MessageBoxPopup")]
    [Template("StateView/Popups/MessageBoxPopupNew")]
    private static void Build(Node node) => node.Add<MessageBoxPopupNew>(popup =>
    {
        popup.card = Dialog.Build(node, close: popup.OnKeyBack);
        popup.no = popup.card.Answer("", popup.OnNoButtonClicked, name: "No");
        popup.yes = popup.card.Answer("", popup.OnYesButtonClicked, name: "Yes");
    });

    /// <summary>The brighter answer is the one that keeps the player in the game.</summary>
    private void ShowAnswers(MessageBoxDataModel? question)
    {
        var (hasYes, hasNo) = (!string.IsNullOrEmpty(question?.messageYes), !string.IsNullOrEmpty(question?.messageNo));
        var isYesMain = !hasNo || !question!.favoursNo;
        yes.Show(Words.Ready(question?.messageYes), isYesMain ? ButtonLook.Primary : ButtonLook.Quiet).Node.IsOn = hasYes;
        no.Show(Words.Ready(question?.messageNo), isYesMain ? ButtonLook.Quiet : ButtonLook.Primary).Node.IsOn = hasNo;
        Dialog.PutLast(isYesMain ? yes : no);
    }
}
