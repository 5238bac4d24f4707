/*
 * Builds the pop-up and fills the fields that the rest of the class works with, so each has to be
 * set before OnSet runs. One dialog holds two stacks, the offer and the reminder, and the
 * controller shows one of them at a time. The offer has the messages, the countdown and two rows
 * of ways to pay, and the buttons lead back to the controller's methods.
 */
using Game.App;
using Game.Charts.TapDriven;
using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

public sealed partial class ContinuePopUpControllerSyncOp3
{
    public const string Name = "ContinuePopUpSyncOp3";

    private const float MarkSize = 72;

    [SceneTemplate(Name)]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<ContinuePopUpControllerSyncOp3>(scene);
        var popUp = root.Get<ContinuePopUpControllerSyncOp3>()!;
        // The dialog gets OnKeyBack rather than FinishGame, so that leaving can first turn to the
        // reminder.
        var dialog = Dialog.Build(root, "Revive.GoOn", popUp.OnKeyBack);
        dialog.Darkness = 0.6f;
        var offer = dialog.Content.AddStack(Space.BetweenRows, "Offer");
        popUp.objPup1 = offer.Node;

        var told = offer.AddBox("Told");
        told.Height = 190;
        // Both labels start empty, and ShowMessage turns on one of them at most.
        popUp.lbEncourageMessage = told.AddBox("Best").Fill().AddLabel("", TypeScale.Text.Centred(), Palette.Gold);
        popUp.lbSupportiveMessage = told.AddBox("Next").FillTop(80).AddLabel("", TypeScale.Text.Centred(), Palette.QuietText);
        // Stars and crowns take the same place. OnSet hides both rows, and ShowMessage brings back
        // one at most.
        popUp.starView = Marks(told, "stars/star", "stars/star-off");
        popUp.crownView = Marks(told, "stars/crown", "stars/crown-off");

        var time = offer.AddBox("Time");
        time.Height = 220;
        popUp.countdown = time.AddBox("Ring").PlaceMiddle(Anchor.Middle, 0, 0, 200, 200).With<CountdownView>(view =>
        {
            view.Node.Box().AddArt("ui/ring", Palette.PanelLight);
            // This ring lies exactly over the paler one and is filled radially from a full start,
            // so the paler one shows wherever it is not filled.
            view.spriteCountdown = view.Node.AddBox("Passed").Fill().AddArt("ui/ring", Palette.Aqua);
            (view.spriteCountdown.Mode, view.spriteCountdown.Fill) = (ImageMode.Filled, new(1, FillKind.Radial));
            view.lbCountdown = view.Node.AddBox("Seconds").Fill().AddLabel("", TypeScale.Headline.Centred().Number());
        });

        var both = offer.AddColumns(ActionButton.Height, 28, "Both");
        // ShowFullOption shows this row, with the video, while fewer than two continues have been
        // used, and the row with diamonds alone from then on.
        popUp.option1 = both.Node;
        both.AddPart<ActionButton>("Video").Show("Kit.Free", ButtonLook.Primary, VideoIcon.Name).OnClick(popUp.ShowVideoReward);
        // Neither price button gets its price or its action here; ShowPrice gives them to both,
        // and again whenever the diamonds change.
        popUp.lbPriceToContinue = both.AddPart<PriceButton>("Diamonds");
        var one = offer.AddColumns(ActionButton.Height, 28, "One");
        popUp.option2 = one.Node;
        popUp.lbPriceToContinueOp2 = one.AddPart<PriceButton>("Diamonds");

        var reminder = dialog.Content.AddStack(Space.BetweenRows, "Reminder");
        popUp.objPup2 = reminder.Node;
        var question = reminder.AddBox("Question");
        question.Height = 120;
        question.AddWords("873", TypeScale.Text.Centred(), Palette.QuietText);
        var answers = reminder.AddColumns(ActionButton.Height, 28, "Answers");
        answers.AddPart<ActionButton>("End").Show("Revive.End").OnClick(popUp.FinishGame);
        // ThinkAgain brings the offer back and starts the countdown from its full time.
        answers.AddPart<ActionButton>("Stay").Show("366", ButtonLook.Primary).OnClick(popUp.ThinkAgain);
    }

    /// <summary>
    /// The width is three marks of 72 and two gaps of 20, which makes 256.
    /// </summary>
    private static RecordView Marks(Box place, string lit, string unlit) => place.AddBox(lit).PlaceMiddle(Anchor.Bottom, 0, 46, 3 * MarkSize + 40, MarkSize).With<RecordView>(view =>
    {
        view.widget = view.Node.Add<Group>();
        view.recordItem = [.. Enumerable.Range(0, 3).Select(i =>
        {
            // The middles come to -92, 0 and 92, so the outer edges lie at -128 and 128, just
            // filling the row.
            var mark = view.Node.AddBox($"Mark{i + 1}").PlaceMiddle(Anchor.Middle, (i - 1) * (MarkSize + 20), 0, MarkSize, MarkSize);
            var toggle = mark.Node.Add<Toggle>();
            (toggle.OnMark, toggle.OffMark, toggle.Interactable) = (mark.AddBox("Lit").Fill().AddArt(lit).Node, mark.AddBox("Unlit").Fill().AddArt(unlit).Node, false);
            // The toggles only show a result and cannot be pressed; this keeps them from being
            // faded for that.
            toggle.FadesWhenDisabled = false;
            return toggle;
        })];
    });
}
