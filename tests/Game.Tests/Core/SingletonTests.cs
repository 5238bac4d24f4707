using Game.Core;
using Stage.Nodes;

namespace Game.Tests.Core;

public sealed class SingletonTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_service_made_by_code_outlives_its_scene()
    {
        Lasting.IsInstanceValid().ShouldBeFalse();
        var made = Lasting.Instance;
        made.Node.Name.ShouldBe("Lasting");

        ChangeScene();
        Lasting.Instance.ShouldBeSameAs(made);
    }

    [Fact]
    public void A_service_that_a_scene_brought_ends_with_it()
    {
        var brought = stage.Scene.Add("Brought").Add<Lasting>();
        Lasting.Instance.ShouldBeSameAs(brought);

        ChangeScene();
        Lasting.Instance.ShouldNotBeSameAs(brought);
        Lasting.Instance.Node.Scene.ShouldBe(SceneTree.KeptScene);
    }

    [Fact]
    public void A_service_of_one_scene_is_made_anew_in_the_next()
    {
        OfScene.GetInstance(autoNew: false).ShouldBeNull();
        var made = OfScene.Instance;
        made.Node.Name.ShouldBe("[@OfScene]");

        ChangeScene();
        OfScene.IsInstanceValid().ShouldBeFalse();
        OfScene.Instance.ShouldNotBeSameAs(made);
    }

    [Fact]
    public void A_second_one_of_a_scene_only_service_removes_itself()
    {
        OnlyInScenes.Instance.ShouldBeNull();
        var first = stage.Scene.Add("First").Add<OnlyInScenes>();
        var second = stage.Scene.Add("Second").Add<OnlyInScenes>();

        second.IsDestroyed.ShouldBeTrue();
        OnlyInScenes.Instance.ShouldBeSameAs(first);
    }

    private void ChangeScene()
    {
        var next = SceneTree.NewScene("Next");
        SceneTree.Close(stage.Scene);
        stage.Frames();
        SceneTree.ActiveScene.ShouldBe(next);
    }

    private sealed class Lasting : MonoSingleton<Lasting>;

    private sealed class OfScene : SingletonMono<OfScene>;

    private sealed class OnlyInScenes : DailyActivities.MonoSingleton<OnlyInScenes>;
}
