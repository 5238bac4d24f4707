using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

public partial class TutorialImprov
{
    public static TutorialImprov Build(Box place, Node field, MusicalizationTut others) => place.Node.Add<TutorialImprov>(lesson =>
    {
        lesson.others = others;
        lesson._bg = place.AddBox("Back").Fill();
        lesson._bg.AddArt("ui/dim").IsTarget = true;
        lesson._bg.With<Button>(button => button.GivesWay = false).OnClick(lesson.OnCloseClick);

        var card = LessonCard.AddPanelTo(lesson._bg, "Card");
        var picture = LessonCard.AddPicture(card, "tutorial/tap");
        lesson._animator = card.Node.Get<MotionPlayer>()!;
        lesson._animator.AddMotion(Showing("Tap", "tutorial/tap")).AddMotion(Showing("Slide", "tutorial/slide"))
            .OnTrigger("Gameplay", "Tap").OnTrigger("Slider", "Slide");
        lesson._tutText1 = LessonCard.AddTitle(card);
        lesson._tutText2 = card.AddBox("More").FillTop(90, down: 780, left: 60, right: 60)
            .AddLabel("", TypeScale.Text with { Align = TextAlign.Center, SmallestSize = TypeScale.Smallest }, Palette.QuietText);
        lesson._gotText = LessonCard.AddGotIt(lesson._bg, -540).Box();
        lesson._bg.Node.IsOn = false;

        lesson.BuildHint(place, field);

        Motion Showing(string name, string art) => new Motion(name).Track((_, _) => picture.Sprite = Art.Sprite(art), (0, 0), (0.01f, 0)).Then(LessonCard.Appear);
    });

    private void BuildHint(Box place, Node field)
    {
        var panel = LessonCard.AddWordPanel(place, "Missed", 330, 150);
        _tutRevive = panel.AddBox("Text").Fill(40, 20, 40, 20).AddLabel("", TypeScale.Text with { Weight = FontWeight.SemiBold, Align = TextAlign.Center, SmallestSize = TypeScale.Smallest });
        panel.Node.IsOn = false;
        _leftHand = AddHand("LeftHand", isLeft: true);
        _rightHand = AddHand("RightHand", isLeft: false);

        Node AddHand(string name, bool isLeft)
        {
            var hand = new Node(name, field) { IsOn = false };
            HandsInWorld.Add(hand, isLeft);
            return hand;
        }
    }
}
