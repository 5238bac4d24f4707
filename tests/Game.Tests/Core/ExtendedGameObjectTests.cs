/*
 * Checks that ExtendedGameObject.Instantiate holds back its notice until the next frame. Two
 * copies are made in one frame, and each notice must then find both in the list.
 */
using Game.Core;
using Stage.Nodes;

namespace Game.Tests.Core;

public sealed class ExtendedGameObjectTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose()
    {
        // The behaviour is static and belongs to this stage, so it is let go before the stage is
        // disposed.
        ExtendedGameObject.Behaviour = null;
        stage.Dispose();
    }

    [Fact]
    public void Each_new_object_is_told_of_when_all_of_the_frame_are_complete()
    {
        var made = new List<Node>();
        var counts = new List<int>();
        void Count() => counts.Add(made.Count);
        ExtendedGameObject.Behaviour = stage.Scene.Add("Owner").Add<VisualState>();
        ExtendedGameObject.OnObjectInstantiated += Count;

        var template = new Node("Card");
        template.Add<VisualState>(look => look.States("only"));
        made.Add(ExtendedGameObject.Instantiate(template));
        made.Add(ExtendedGameObject.Instantiate(template));
        counts.ShouldBeEmpty();
        stage.Frames();
        ExtendedGameObject.OnObjectInstantiated -= Count;

        // Two notices, each seeing two objects; notices sent at once would have counted 0 and 1.
        counts.ShouldBe([2, 2]);
        made[1].IsVisible.ShouldBeTrue();
    }
}
