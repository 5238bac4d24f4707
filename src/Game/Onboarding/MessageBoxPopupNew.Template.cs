using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

public sealed partial class MessageBoxPopupNew
{
    private MessageCard card = null!;
    private Box yes = null!;
    private Box no = null!;

    [Template("StateView/Popups/MessageBoxPopupNew")]
    private static void Build(Node node) => node.Add<MessageBoxPopupNew>(popup => popup.Lay());

    private void Lay()
    {
        card = MessageCard.Build(Box, OnKeyBack);
        var row = card.AddRow("Row");
        no = row.AddBox("No");
        yes = row.AddBox("Yes");
        lblNo = no.AddDrawnButton("quiet", "", OnNoButtonClicked).Node.GetBelow<Label>()!;
        lblYes = yes.AddDrawnButton("primary", "", OnYesButtonClicked).Node.GetBelow<Label>()!;
    }

    private void SetButtons(bool hasNo, bool hasYes)
    {
        (no.Node.IsOn, yes.Node.IsOn) = (hasNo, hasYes);
        MessageCard.Share(hasNo ? no : null, hasYes ? yes : null);
    }
}
