using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

public partial class MessagePopup
{
    [Template("StateView/Popups/MessagePopup")]
    private static void Build(Node node) => node.Add<MessagePopup>(popup => popup.Lay());

    /// <summary>Lays out the card; pop-ups that say more derive from this one and add to it.</summary>
    protected void Lay()
    {
        card = MessageCard.Build(Box, () => OnClose(), isRich: false);
        yesNo = TwoButtons("YesNo", "265", "264");
        var confirm = OneButton("Confirm", "254", OnConfirmClicked);
        var ok = OneButton("Ok", "254", OnOkClicked);
        var import = TwoButtons("Import", "265", "264");
        var later = TwoButtons("Later", "265", "549");
        vs = Node.Add<VisualState>(look => look.States("YesNo", "Confirm", "Ok", "Import", "Later")
            .Show(yesNo, true, false, false, false, false)
            .Show(confirm, false, true, false, false, false)
            .Show(ok, false, false, true, false, false)
            .Show(import, false, false, false, true, false)
            .Show(later, false, false, false, false, true));
        vs.SetStateWithoutTransition(0);
    }

    private Node TwoButtons(string name, string yes, string no)
    {
        var row = card.AddRow(name);
        var (left, right) = (row.AddBox("No"), row.AddBox("Yes"));
        left.AddDrawnButton("quiet", Localization.Get(no), OnNoBtnClicked);
        right.AddDrawnButton("primary", Localization.Get(yes), OnYesBtnClicked);
        MessageCard.Share(left, right);
        return row.Node;
    }

    private Node OneButton(string name, string text, Action clicked)
    {
        var row = card.AddRow(name);
        var button = row.AddBox("Button");
        button.AddDrawnButton("primary", Localization.Get(text), clicked);
        MessageCard.Share(button, null);
        return row.Node;
    }
}
