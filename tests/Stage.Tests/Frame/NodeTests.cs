using System.Numerics;
using Stage.Nodes;

namespace Stage.Tests.Frame;

public sealed class NodeTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_component_lives_through_its_states_in_order()
    {
        var parent = stage.Scene.Add("parent");
        var node = new Node("node");
        var diary = node.Add<Diary>();
        diary.Text.ShouldBeEmpty();

        node.SetParent(parent);
        stage.Frames(2);
        parent.IsOn = false;
        stage.Frames();
        parent.IsOn = true;
        stage.Frames();
        node.Destroy();
        diary.IsAlive().ShouldBeFalse();
        stage.Frames();

        diary.Text.ShouldBe("created enabled started update late update late disabled enabled update late disabled destroyed ");
        parent.Children.ShouldBeEmpty();
    }

    [Fact]
    public void A_component_may_switch_its_own_node_off_while_it_wakes()
    {
        var node = stage.Scene.Add("node");
        var diary = node.Add<Diary>(it => it.HidesWhenCreated = true);
        stage.Frames(2);
        diary.Text.ShouldBe("created ");
        node.IsOn = true;
        stage.Frames();
        diary.Text.ShouldBe("created enabled started update late ");
    }

    [Fact]
    public void One_that_leaves_while_it_wakes_holds_up_none_of_the_others()
    {
        var node = new Node("node");
        node.Add<Leaver>();
        var beside = node.Add<Diary>();
        new Node("mover", node).Add<Leaver>(it => it.NewParent = stage.Scene.Add("elsewhere"));
        var below = new Node("last", node).Add<Diary>();

        stage.Scene.Add(node);
        stage.Frames();

        beside.Text.ShouldBe("created enabled started update late ");
        below.Text.ShouldBe("created enabled started update late ");
    }

    [Fact]
    public void A_component_that_throws_stops_neither_the_frame_nor_the_others()
    {
        using var faults = new FaultNotes();
        var bad = stage.Scene.Add("bad").Add<Thrower>();
        var good = stage.Scene.Add("good").Add<Diary>();
        stage.Frames(2);
        good.Text.ShouldEndWith("update late update late ");
        faults.Owners.ShouldBe([bad, bad]);
    }

    [Fact]
    public void Places_follow_the_parents_and_stay_when_asked_to()
    {
        var parent = stage.Scene.Add("parent");
        parent.LocalPosition = new Vector3(10, 0, 0);
        parent.LocalScale = new Vector2(2, 2);
        parent.LocalAngle = 90;
        var child = new Node("child", parent) { LocalPosition = new Vector3(3, 0, 0) };
        Near(child.Position, new Vector3(10, 6, 0));

        child.Position = new Vector3(10, 8, 0);
        Near(child.LocalPosition, new Vector3(4, 0, 0));

        var other = stage.Scene.Add("other");
        child.SetParent(other, keepPlace: true);
        Near(child.Position, new Vector3(10, 8, 0));
        child.WorldScale.ShouldBe(new Vector2(2, 2));
        child.Angle.ShouldBe(90);
    }

    [Fact]
    public void A_copy_holds_its_own_parts()
    {
        var original = stage.Scene.Add("original");
        var part = new Node("part", original);
        var holder = original.Add<Holder>();
        holder.Part = part;
        holder.Parts = [part.Add<Diary>()];

        var copy = original.Copy(stage.Scene.Add("elsewhere"));

        var twin = copy.Get<Holder>().ShouldNotBeNull();
        twin.Part.ShouldBe(copy.Find("part"));
        twin.Parts[0].ShouldBe(copy.Find("part")!.Get<Diary>());
        twin.Parts.ShouldNotBeSameAs(holder.Parts);
    }

    [Fact]
    public void One_that_replaces_another_stands_where_it_stood()
    {
        var parent = stage.Scene.Add("parent");
        _ = new Node("first", parent);
        var old = new Node("old", parent) { LocalPosition = new Vector3(3, 4, 5), LocalScale = new Vector2(2) };
        _ = new Node("last", parent);

        var fresh = new Node("fresh");
        fresh.Replace(old);
        stage.Frames();

        parent.Children.Select(child => child.Name).ShouldBe(["first", "fresh", "last"]);
        fresh.LocalPosition.ShouldBe(new Vector3(3, 4, 5));
        fresh.LocalScale.ShouldBe(new Vector2(2));
        old.IsDestroyed.ShouldBeTrue();
    }

    [Fact]
    public void Every_new_node_is_told_of_once()
    {
        var made = new List<string>();
        SceneTree.NodeCreated += node => made.Add(node.Name);
        var parent = stage.Scene.Add("parent");
        _ = new Node("child", parent);
        parent.Copy(parent);
        made.ShouldBe(["parent", "child", "parent", "child"]);
    }

    [Fact]
    public void Notices_reach_what_is_hidden_but_nothing_that_never_woke()
    {
        var node = stage.Scene.Add("node");
        var awake = node.Add<Listener>();
        stage.Frames();
        node.IsOn = false;
        var asleep = node.Add<Listener>();

        SceneTree.Notify(AppNotice.Paused);
        node.Notify("news", 7);

        awake.Heard.ShouldBe("Paused news7 ");
        asleep.Heard.ShouldBe("news7 ");
    }

    [Theory]
    [InlineData(1 / 30d)]
    [InlineData(1 / 144d)]
    public void Fixed_steps_come_at_their_own_rate(double step)
    {
        stage.Step = step;
        var listener = stage.Scene.Add("node").Add<Listener>();
        stage.Seconds(2);
        listener.Steps.ShouldBeInRange(99, 100);
    }

    [Fact]
    public void Scenes_open_in_steps_wait_until_they_may_and_replace_the_others()
    {
        Templates.RegisterScene("Next", Build);
        var kept = stage.Scene.Add("kept");
        kept.KeepAcrossScenes();
        var load = SceneTree.Load("Next", replaceOthers: true);
        load.MayOpen = false;
        var answers = 0;
        load.Done += _ => answers++;
        stage.Frames(10);
        load.IsDone.ShouldBeFalse();
        SceneTree.FindNode("inside").ShouldBeNull();

        load.MayOpen = true;
        stage.Frames(2);
        SceneTree.Scenes.Select(scene => scene.Name).ShouldBe(["Next"]);
        SceneTree.FindNode("inside")!.IsVisible.ShouldBeTrue();
        kept.IsVisible.ShouldBeTrue();
        answers.ShouldBe(1);

        static System.Collections.IEnumerator Build(Node scene)
        {
            _ = new Node("inside", scene);
            yield return 0.5f;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_may_close_another_as_it_closes(bool atTheVeryEnd)
    {
        var (first, second) = (SceneTree.NewScene("first"), SceneTree.NewScene("second"));
        first.Add("node").Add<Closer>(it => (it.Other, it.ClosesWhenDestroyed) = (second, atTheVeryEnd));
        SceneTree.Close(first);
        stage.Frames(2);
        SceneTree.Scenes.ShouldBe([stage.Scene]);
    }

    [Fact]
    public void A_scene_that_does_not_exist_answers_and_leaves_the_others()
    {
        using var faults = new FaultNotes();
        var load = SceneTree.Load("Nowhere", replaceOthers: true);
        stage.Frames(2);
        load.IsDone.ShouldBeTrue();
        load.Error.ShouldBeOfType<KeyNotFoundException>();
        stage.Scene.IsOpen.ShouldBeTrue();
    }

    private static void Near(Vector3 actual, Vector3 expected) => Vector3.Distance(actual, expected).ShouldBeLessThan(1e-4f);

    private sealed class Diary : Component
    {
        public string Text { get; private set; } = "";

        public bool HidesWhenCreated { get; set; }

        protected override void Created()
        {
            Text += "created ";
            if (HidesWhenCreated)
                Node.IsOn = false;
        }

        protected override void Enabled() => Text += "enabled ";

        protected override void Started() => Text += "started ";

        protected override void Update() => Text += "update ";

        protected override void LateUpdate() => Text += "late ";

        protected override void Disabled() => Text += "disabled ";

        protected override void Destroyed() => Text += "destroyed ";
    }

    private sealed class Listener : Component
    {
        public string Heard { get; private set; } = "";

        public int Steps { get; private set; }

        protected override void Noticed(AppNotice notice) => Heard += $"{notice} ";

        protected override void Noticed(string notice, object? data) => Heard += $"{notice}{data} ";

        protected override void FixedUpdate() => Steps++;
    }

    /// <summary>Removes itself, or moves its node away.</summary>
    private sealed class Leaver : Component
    {
        public Node? NewParent { get; set; }

        protected override void Created()
        {
            if (NewParent == null)
                Destroy();
            else
                Node.SetParent(NewParent);
        }
    }

    private sealed class Closer : Component
    {
        public Scene? Other { get; set; }
        public bool ClosesWhenDestroyed { get; set; }

        protected override void Disabled()
        {
            if (!ClosesWhenDestroyed)
                SceneTree.Close(Other!);
        }

        protected override void Destroyed() => SceneTree.Close(Other!);
    }

    private sealed class Thrower : Component
    {
        protected override void Update() => throw new InvalidOperationException("on purpose");
    }

    private sealed class Holder : Component
    {
        public Node? Part;
        public List<Diary> Parts = [];
    }
}
