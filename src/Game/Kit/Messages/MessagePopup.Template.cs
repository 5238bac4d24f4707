using Game.App;
using Stage.Nodes;

namespace Game.Kit;

public partial class MessagePopup
{
    private ActionButton yes = null!, no = null!, confirm = null!, ok = null!;

    [Template("StateView/Popups/MessagePopup")]
    private static void Build(Node node) => node.Add<MessagePopup>(popup => popup.Lay());

    /// <summary>Lays out the card; pop-ups that say more derive from this one and add to it.</summary>
    protected void Lay()
    {
        card = Dialog.Build(Node, close: () => OnClose());
        no = card.Answer("264", OnNoBtnClicked, name: "No");
        yes = card.Answer("265", OnYesBtnClicked, name: "Yes");
        confirm = card.Answer("254", OnConfirmClicked, ButtonLook.Primary, "Confirm");
        ok = card.Answer("254", OnOkClicked, ButtonLook.Primary, "Ok");
    }

    protected virtual void ShowAnswers(MessagePopupData message)
    {
        var isQuestion = message.type is not (MessagePopupType.Confirm or MessagePopupType.Ok);
        (yes.Node.IsOn, no.Node.IsOn) = (isQuestion, isQuestion);
        (confirm.Node.IsOn, ok.Node.IsOn) = (message.type == MessagePopupType.Confirm, message.type == MessagePopupType.Ok);
        yes.Show(message.yesText, message.favoursNo ? ButtonLook.Quiet : ButtonLook.Primary);
        no.Show(message.type == MessagePopupType.Later ? "549" : message.noText, message.favoursNo ? ButtonLook.Primary : ButtonLook.Quiet);
        Dialog.PutLast(message.favoursNo ? no : yes);
    }
}
