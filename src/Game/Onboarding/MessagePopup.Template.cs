using System.Numerics;
using Game.Kit;
using Stage.Drawing;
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
        var card = Box.PlaceMiddle(Anchor.Middle, 0, 0, 880, 620).Card();
        title = card.AddBox("Title").FillTop(120, down: 56, left: 110, right: 110).AddLabel("", TypeScale.Title with { Align = TextAlign.Center, SmallestSize = 30 });
        content = card.AddBox("Content").Fill(70, 230, 70, 190)
            .AddLabel("", TypeScale.Text with { Align = TextAlign.Center, SmallestSize = 24, Rich = false }, Palette.QuietText);
        closeBtn = card.AddBox("Close").PlaceMiddle(Anchor.TopRight, -66, -66, 76, 76).AddRoundButton("close", () => OnClose()).Node;

        var yesNo = TwoButtons(card, "YesNo", "265", "264");
        var confirm = OneButton(card, "Confirm", "254", OnConfirmClicked);
        var ok = OneButton(card, "Ok", "254", OnOkClicked);
        var import = TwoButtons(card, "Import", "265", "264");
        var later = TwoButtons(card, "Later", "265", "549");
        vs = Node.Add<VisualState>(look => look.States("YesNo", "Confirm", "Ok", "Import", "Later")
            .Show(yesNo, true, false, false, false, false)
            .Show(confirm, false, true, false, false, false)
            .Show(ok, false, false, true, false, false)
            .Show(import, false, false, false, true, false)
            .Show(later, false, false, false, false, true));
        vs.SetStateWithoutTransition(0);
    }

    private Node TwoButtons(Box card, string name, string yes, string no)
    {
        var row = card.AddBox(name).FillBottom(124, up: 64, left: 64, right: 64);
        var left = row.AddBox("No");
        left.SetAnchors(Vector2.Zero, new Vector2(0.5f, 1));
        left.SetOffsets(Vector2.Zero, new Vector2(-14, 0));
        left.AddButton(Localization.Get(no), Palette.PanelLight, OnNoBtnClicked);
        var right = row.AddBox("Yes");
        right.SetAnchors(new Vector2(0.5f, 0), Vector2.One);
        right.SetOffsets(new Vector2(14, 0), Vector2.Zero);
        right.AddButton(Localization.Get(yes), Palette.Violet, OnYesBtnClicked);
        return row.Node;
    }

    private static Node OneButton(Box card, string name, string text, Action clicked)
    {
        var button = card.AddBox(name).PlaceMiddle(Anchor.Bottom, 0, 126, 420, 124);
        button.AddButton(Localization.Get(text), Palette.Violet, clicked);
        return button.Node;
    }
}
