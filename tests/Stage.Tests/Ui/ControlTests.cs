/*
 * Presses controls as a finger would and compares what they raised with what was expected.
 * Handlers write into one shared list, so it shows the order of events and also that nothing
 * happened. Tapping by name looks for the node and throws if something covers it, while tapping a
 * point presses whatever is there. Handlers on static events and on the keyboard are taken off
 * again, as they would outlast the test.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Tests.Frame;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class ControlTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);
    private readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_button_clicks_unless_it_is_disabled_covered_or_left()
    {
        var panel = stage.Canvas.Box.AddBox("Panel").Fill();
        var group = panel.With<Group>();
        var button = AddButton(panel, "Play", 0);
        // The label fills the button and lies over it, and still the press has to reach the
        // button.
        button.Box.AddBox("Text").Fill().With<Label>(label => label.Text = "Play");
        stage.Frames();

        stage.Tap("Play");
        told.ShouldBe(["Play"]);

        var middle = TouchStage.MiddleOf(button.Node);
        stage.Press(middle);
        button.IsPressed.ShouldBeTrue();
        // The button is 120 high, so 400 above its middle is well outside, and letting go there
        // must not click.
        stage.Move(middle + new Vector2(0, 400));
        button.IsPressed.ShouldBeFalse();
        stage.Release(middle + new Vector2(0, 400));

        group.Interactable = false;
        // A disabled button is not covered, so this tap does not throw; it just adds nothing to
        // the list.
        stage.Tap("Play");
        group.Interactable = true;

        var cover = stage.Canvas.Box.AddBox("Cover").Fill();
        cover.With<Image>();
        Should.Throw<InvalidOperationException>(() => stage.Tap("Play")).Message.ShouldContain("Cover");
        // The same tap by point does not throw, but it lands on the cover, so the list stays as it
        // was.
        stage.Tap(middle);
        told.ShouldBe(["Play"]);

        // A cover that lets presses through is only seen.
        cover.With<Group>().BlocksPresses = false;
        stage.Tap("Play");
        told.ShouldBe(["Play", "Play"]);
    }

    [Fact]
    public void What_opened_in_this_frame_is_pressed_only_where_it_will_stand()
    {
        // Pop-ups grow out of nothing.
        var popUp = stage.Canvas.Box.AddBox("PopUp").Fill();
        AddButton(popUp, "Take", 0);
        stage.Frames();
        // At scale zero the button covers no area, so no point may count as inside it.
        popUp.Node.LocalScale = Vector2.Zero;
        stage.Tap(new Vector2(40, 40));

        // A layout moves this one to the upper edge.
        var column = stage.Canvas.Box.AddBox("Column").Fill();
        column.With<VerticalLayout>(static layout => layout.Align = Anchor.Top);
        AddButton(column, "First", 0);
        // No frame has run since the button was added, so it still has the middle place it was
        // given. The press must miss it there, as the layout is about to move it.
        stage.Tap(TouchStage.MiddleOf(stage.Canvas.Node));
        told.ShouldBeEmpty();
    }

    [Fact]
    public void A_tap_does_its_work_even_if_its_sound_fails()
    {
        static void Fail(Tappable tapped) => throw new InvalidOperationException("on purpose");
        AddButton(stage.Canvas.Box, "Play", 0);
        stage.Frames();
        using var faults = new FaultNotes();
        // The event is static, so the handler is removed right after the tap. The failure has to
        // be reported and not swallowed, without keeping the click from happening.
        Tappable.AnyTapped += Fail;
        stage.Tap("Play");
        Tappable.AnyTapped -= Fail;
        told.ShouldBe(["Play"]);
        faults.Messages.ShouldBe(["on purpose"]);
    }

    [Fact]
    public void A_higher_canvas_takes_the_press_and_a_lifted_control_lies_over_all()
    {
        var low = AddButton(stage.Canvas.Box, "Low", 0);
        var high = Canvas.Create(stage.Scene, "High", order: 5);
        AddButton(high.Box, "Over", 0);
        stage.Frames();
        stage.Tap(TouchStage.MiddleOf(low.Node));
        // Both buttons stand at the same place. A canvas of its own with order 9 lifts the low one
        // above the canvas of order 5.
        low.Node.Add<Canvas>().Order = 9;
        stage.Frames();
        stage.Tap("Low");
        told.ShouldBe(["Over", "Low"]);
    }

    [Fact]
    public void Nothing_is_pressed_outside_a_mask()
    {
        var window = stage.Canvas.Box.AddBox("Window").Place(Anchor.Middle, 0, 0, 300, 100);
        window.With<Mask>();
        var button = AddButton(window, "Tall", 0);
        button.Box.Size = new Vector2(200, 600);
        // The window spans 910 to 1010 upwards and the button 660 to 1260. So a press at 1100 is
        // on the button but masked, and one at 1000 counts. The second round repeats this after
        // the button got its own canvas, which must not free it from the mask.
        for (var round = 1; round <= 2; round++)
        {
            stage.Frames(2);
            stage.Tap(new Vector2(540, 1100));
            told.Count.ShouldBe(round - 1);
            stage.Tap(new Vector2(540, 1000));
            told.Count.ShouldBe(round);
            using var picture = stage.Take();
            (picture.PixelAt(54, 82).B, picture.PixelAt(54, 96).B > 0.5f).ShouldBe((0, true));

            // The same with an order of its own.
            button.Node.Add<Canvas>().Order = 3;
        }
    }

    [Fact]
    public void Setting_a_control_quietly_raises_nothing_and_a_finger_does()
    {
        var group = stage.Canvas.Node.Add<ToggleGroup>();
        Toggle AddToggle(string name, float y) => stage.Canvas.Box.AddBox(name).Place(Anchor.Middle, 0, y, 200, 100)
            .With<Toggle>(it => it.Group = group).OnChange(value => told.Add($"{name} {value}"));
        var (first, second) = (AddToggle("First", 300), AddToggle("Second", 150));
        var slider = stage.Canvas.Box.AddBox("Slider").Place(Anchor.Middle, 0, 0, 1000, 80).With<Slider>(it => (it.Max, it.Whole) = (10, true));
        slider.OnChange(value => told.Add($"Slider {value}"));
        stage.Frames();

        first.SetQuietly(true);
        // 99 is brought down to the maximum of 10, also when set quietly.
        slider.SetQuietly(99);
        slider.Value.ShouldBe(10);
        told.ShouldBeEmpty();

        stage.Tap("Second");
        // A second tap on the toggle that is already on raises nothing, because the group keeps it
        // on.
        stage.Tap("Second");
        // The slider starts at x = 40 and is 1000 wide, so 310 along it is 3.1 of 10, which
        // becomes the whole number 3.
        stage.Tap(new Vector2(40 + 310, 960));
        told.ShouldBe(["First False", "Second True", "Slider 3"]);

        // The group still turns the second toggle off, but quietly too, so the count stays at 3.
        first.SetQuietly(true);
        (second.Value, told.Count).ShouldBe((false, 3));
    }

    [Fact]
    public void Only_the_control_in_the_spotlight_can_be_pressed()
    {
        AddButton(stage.Canvas.Box, "Free", 0);
        AddButton(stage.Canvas.Box, "Dark", 400);
        var over = Canvas.Create(stage.Scene, "Lesson", order: 1);
        // The dimming layer lies on a higher canvas and fills the screen, yet lets presses through
        // to its target alone.
        over.Box.AddBox("Dim").Fill().With<Spotlight>(light => light.Target = SceneTree.FindNode("Free")!.Box());
        stage.Frames();
        stage.Tap(TouchStage.MiddleOf(SceneTree.FindNode("Dark")!));
        stage.Tap("Free");
        told.ShouldBe(["Free"]);
    }

    [Fact]
    public void A_drop_down_opens_over_everything_and_closes_on_a_choice()
    {
        var menu = stage.Canvas.Box.AddBox("Menu").Place(Anchor.Bottom, 0, 40, 500, 100).With<DropDown>(it => it.Options = ["One", "Two", "Three"]);
        menu.Changed += value => told.Add($"{value}");
        // This button stands above the menu, in the way of the opened list. Its name never turns
        // up in the list of events.
        AddButton(stage.Canvas.Box, "Under", -600);
        stage.Frames();
        stage.Tap("Menu");
        stage.Seconds(0.3);
        stage.Tap(SceneTree.FindAll<Label>().First(label => label.Text == "Two").Node);
        (menu.IsOpen, menu.Value).ShouldBe((false, 1));

        stage.Tap("Menu");
        // A tap far from the list closes it without a choice, so no change is raised.
        stage.Tap(new Vector2(20, 1900));
        menu.IsOpen.ShouldBeFalse();
        told.ShouldBe(["1"]);

        var hasLeft = false;
        bool Leave(KeyEvent key) => hasLeft = true;
        // Added before the list opens, so the list gets the key first and has to keep it from this
        // listener.
        Keyboard.Add(Leave);
        stage.Tap("Menu");
        Keyboard.Take(new KeyEvent(KeyPhase.Down, Key.Escape, '\0', KeyModifiers.None, "", 0));
        (menu.IsOpen, hasLeft).ShouldBe((false, false), "Escape is for the list alone");
        Keyboard.Remove(Leave);
    }

    /// <summary>
    /// The name serves as node name and as the text a click adds to the list.
    /// </summary>
    private Button AddButton(Box parent, string name, float y)
    {
        var box = parent.AddBox(name).Place(Anchor.Middle, 0, y, 300, 120);
        box.With<Image>(image => image.Colour = Tint.FromRgb(0x3355cc));
        return box.With<Button>(button => button.OnClick(() => told.Add(name)));
    }
}
