/*
 * Runs one theory over a table of tweens, each with a way to start it, a way to read the value it
 * moves, and the value it must end on. The test builds a node with the parts that the table asks
 * for, looks its row up by name, and reads the value before, during and after the tween. A new
 * kind needs a new row, and a new part on the node if its lambdas get one.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;
using Stage.World;

namespace Stage.Tests.Frame;

/// <summary>Each way to move something ends where it was told to, and was on its way before.</summary>
public sealed class TweenKindTests : IDisposable
{
    /// <summary>
    /// Fractions make the snapped row differ from the plain one: 3.2 and 4.6 become 3 and 5. The
    /// field must stay above the table, because static fields are set in the order of the text and
    /// the table copies this value.
    /// </summary>
    private static readonly Vector3 end = new(3.2f, 4.6f, 0);

    private static readonly Dictionary<string, (Func<Node, Tween> Start, Func<Node, object> Read, object End)> kinds = new()
    {
        ["place"] = (it => it.MoveTo(end, 1), it => it.Position, end),
        ["place, snapped"] = (it => it.MoveTo(end, 1, snap: true), it => it.Position, new Vector3(3, 5, 0)),
        ["x"] = (it => it.MoveXTo(5, 1), it => it.Position.X, 5f),
        ["y"] = (it => it.MoveYTo(5, 1), it => it.Position.Y, 5f),
        ["local place"] = (it => it.MoveLocalTo(end, 1), it => it.LocalPosition, end),
        ["local x"] = (it => it.MoveLocalXTo(5, 1), it => it.LocalPosition.X, 5f),
        ["local y"] = (it => it.MoveLocalYTo(5, 1), it => it.LocalPosition.Y, 5f),
        ["jump"] = (it => it.JumpLocalTo(end, 2, 3, 1), it => it.LocalPosition, end),
        ["path"] = (it => it.MoveAlong([new Vector3(1, 7, 0), end], 1), it => it.Position, end),
        ["shake"] = (it => it.Shake(1, 5), it => it.LocalPosition, new Vector3(1, 1, 0)),
        ["turn"] = (it => it.TurnTo(360, 1), it => it.LocalAngle, 360f),
        ["scale"] = (it => it.ScaleTo(2, 1), it => it.LocalScale, new Vector2(2)),
        ["colour"] = (it => it.Get<SpriteRenderer>()!.ColourTo(Tint.Black, 1), it => it.Get<SpriteRenderer>()!.Colour, Tint.Black),
        ["alpha"] = (it => it.Get<SpriteRenderer>()!.FadeTo(0, 1), it => it.Get<SpriteRenderer>()!.Colour, Tint.White.WithAlpha(0)),
        ["volume"] = (it => it.Get<AudioSource>()!.VolumeTo(0, 1), it => it.Get<AudioSource>()!.Volume, 0f),
        ["group"] = (it => it.Get<Group>()!.FadeTo(0, 1), it => it.Get<Group>()!.Alpha, 0f),
        ["box"] = (it => it.Box().MoveTo(new Vector2(7.6f, 8), 1, snap: true), it => it.Box().Position, new Vector2(8, 8)),
        ["box x"] = (it => it.Box().MoveXTo(9, 1), it => it.Box().Position.X, 9f),
        ["box y"] = (it => it.Box().MoveYTo(9, 1), it => it.Box().Position.Y, 9f),
        ["size"] = (it => it.Box().SizeTo(new Vector2(7), 1), it => it.Box().Size, new Vector2(7)),
        ["pivot"] = (it => it.Box().PivotTo(Anchor.TopRight, 1), it => it.Box().Pivot, Anchor.TopRight),
        ["fill"] = (it => it.Get<Image>()!.FillTo(0, 1), it => it.Get<Image>()!.FillAmount, 0f),
        ["scroll"] = (it => it.Get<ScrollView>()!.ScrollTo(new Vector2(0, 50), 1), it => it.Get<ScrollView>()!.Offset, new Vector2(0, 50)),
    };

    private readonly TestStage stage = new();

    public static TheoryData<string> Kinds => [.. kinds.Keys];

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Kinds))]
    public void It_ends_where_it_was_told_to(string kind)
    {
        var parent = stage.Scene.Add("parent");
        var node = new Node("node", parent) { LocalPosition = new Vector3(1, 1, 0) };
        node.Add<SpriteRenderer>();
        node.Add<AudioSource>();
        node.Add<Image>();
        node.Add<Group>();
        // The content is far higher than the 50 that the scroll row moves to.
        node.Add<ScrollView>().Content.Height = 500;
        var (start, read, goal) = kinds[kind];
        // Read before the tween starts, while the value is still untouched.
        var before = read(node);

        var tween = start(node);
        // Each tween lasts one second: 0.45 is well inside it, and 0.45 + 0.6 = 1.05 is just past
        // its end.
        stage.Seconds(0.45);
        read(node).ShouldNotBe(before);
        read(node).ShouldNotBe(goal);
        stage.Seconds(0.6);

        tween.IsOver.ShouldBeTrue();
        read(node).ShouldBe(goal);
    }
}
