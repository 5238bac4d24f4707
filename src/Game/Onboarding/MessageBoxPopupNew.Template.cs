using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

public sealed partial class MessageBoxPopupNew
{
    private const float Gap = 14;

    private Box yes = null!;
    private Box no = null!;

    [Template("StateView/Popups/MessageBoxPopupNew")]
    private static void Build(Node node) => node.Add<MessageBoxPopupNew>(popup => popup.Lay());

    private void Lay()
    {
        var card = Box.PlaceMiddle(Anchor.Middle, 0, 0, 880, 640).Card();
        lblTitle = card.AddBox("Title").FillTop(120, down: 56, left: 110, right: 110).AddLabel("", TypeScale.Title with { Align = TextAlign.Center, SmallestSize = 30 });
        lblMessage = card.AddBox("Message").Fill(70, 230, 70, 190)
            .AddLabel("", TypeScale.Text with { Align = TextAlign.Center, SmallestSize = 24 }, Palette.QuietText);
        exitObj = card.AddBox("Close").PlaceMiddle(Anchor.TopRight, -66, -66, 76, 76).AddRoundButton("close", OnKeyBack).Node;

        var row = card.AddBox("Answers").FillBottom(124, up: 64, left: 64, right: 64);
        no = row.AddBox("No");
        yes = row.AddBox("Yes");
        lblNo = no.AddButton("", Palette.PanelLight, OnNoButtonClicked).Node.GetBelow<Label>()!;
        lblYes = yes.AddButton("", Palette.Violet, OnYesButtonClicked).Node.GetBelow<Label>()!;
    }

    /// <summary>Two answers share the row; one alone has it to itself.</summary>
    private void SetButtons(bool hasNo, bool hasYes)
    {
        Place(no, hasNo, 0, hasYes ? 0.5f : 1);
        Place(yes, hasYes, hasNo ? 0.5f : 0, 1);
    }

    private static void Place(Box button, bool isShown, float from, float to)
    {
        button.Node.IsOn = isShown;
        button.SetAnchors(new Vector2(from, 0), new Vector2(to, 1));
        button.SetOffsets(new Vector2(from > 0 ? Gap : 0, 0), new Vector2(to < 1 ? -Gap : 0, 0));
    }
}
