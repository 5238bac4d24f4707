using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

public partial class MusicalizationTut
{
    /// <param name="field">Where the hands stand that point at tiles.</param>
    public static MusicalizationTut Build(Box place, Node field) => place.Node.Add<MusicalizationTut>(lesson =>
    {
        var back = place.AddBox("Back").Fill();
        lesson.bg = back.With<Image>();
        back.With<Button>(button => button.GivesWay = false).OnClick(lesson.OnCloseClick);
        lesson.allTut =
        [
            AddCard(back, "Slide", "tutorial/slide", "1125"),
            AddCard(back, "Companion", "tutorial/companion", "1124"),
            AddCard(back, "Big", "tutorial/big", "1126"),
        ];
        lesson.gotObj = LessonCard.AddGotIt(back, -500);

        var panel = LessonCard.AddWordPanel(back, "Instruction", 430, 170);
        lesson.textObj = panel.Node;
        lesson.instructionTxt = panel.AddBox("Text").Fill(40, 20, 40, 20)
            .AddLabel("", TypeScale.Title with { Size = 44, Align = TextAlign.Center, SmallestSize = 28 });
        back.Node.IsOn = lesson.textObj.IsOn = false;

        lesson.tutActions = [new Node("SlidePointer", field), AddCompanions(field), new Node("BigPointer", field)];
        HandsInWorld.Add(lesson.tutActions[SlidePointer], isHolding: true);
        HandsInWorld.Add(lesson.tutActions[BigPointer], shift: new Vector2(-1, 2));
        foreach (var prop in lesson.tutActions) prop.IsOn = false;
    });

    private static Node AddCard(Box back, string name, string art, string text)
    {
        var card = LessonCard.AddPanelTo(back, name, 830);
        LessonCard.AddPicture(card, art);
        LessonCard.AddTitle(card, Localization.Get(text));
        card.Node.IsOn = false;
        return card.Node;
    }

    private static Node AddCompanions(Node field)
    {
        var group = new Node("Companions", field);
        AddHand("HandA");
        AddLabel("LabelA", "Lesson.Companion");
        AddHand("HandB");
        AddLabel("LabelB", "Lesson.Melody");
        return group;

        void AddHand(string name) => HandsInWorld.Add(new Node(name, group), shift: new Vector2(-0.6f, 1.4f));

        void AddLabel(string name, string text)
        {
            var place = new Node("Sign", new Node(name, group)) { LocalPosition = new Vector3(0, 0.5f, 0) };
            var chip = place.Add<SpriteRenderer>(it => (it.Sprite, it.Order) = (Art.Sprite("ui/chip"), LaneOrder.Veil + 51));
            (chip.Mode, chip.Size) = (SpriteMode.Sliced, new Vector2(2.3f, 0.6f));
            new Node("Text", place).Add<WorldText>(label =>
            {
                (label.Text, label.Order) = (Localization.Get(text), LaneOrder.Veil + 52);
                label.Style = TypeScale.Small with { Weight = FontWeight.Bold, Align = TextAlign.Center, Wrap = false };
            });
        }
    }
}
