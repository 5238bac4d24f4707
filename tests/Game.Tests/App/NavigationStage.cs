using Game.App;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>A scene stack with scenes and views of its own, for tests of the navigation.</summary>
public sealed class NavigationStage : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<WeakReference<Component>> made = [];

    public NavigationStage()
    {
        Templates.Discover(typeof(SceneManager).Assembly);
        Stack = SceneTree.KeptScene.Add("Stack").Add<SSSceneManager>();
        SceneManager.Instance.Initialize();
        stage.Frames(2);
    }

    public SSSceneManager Stack { get; }

    /// <summary>What the scenes and views were told, in order.</summary>
    public List<string> Heard { get; } = [];

    public SceneManager Navigation => SceneManager.Instance;

    /// <summary>Registers a scene with two canvases and a motion.</summary>
    public void AddScene(string name, bool isCache = true) => Templates.RegisterScene(name, scene =>
    {
        var root = SSRoot.Build<HeardController>(scene, controller => (controller.Heard, controller.IsCache) = (Heard, isCache));
        made.Add(new WeakReference<Component>(root.Get<HeardController>()!));
        root.Add<Canvas>();
        var panel = root.AddBox("Panel").Fill().Node;
        panel.Add<SSuGUIScaleAnimation>();
        panel.Add<Canvas>(canvas => canvas.Order = 5);
    });

    public void AddView(string name, Action<SVView>? setup = null) => Templates.Register(InfoPrefabs.path + name, node =>
    {
        node.Box().Fill();
        node.Add<HeardView>(view =>
        {
            view.Heard = Heard;
            made.Add(new WeakReference<Component>(view));
            setup?.Invoke(view);
        });
    });

    public void Frames(int count = 1) => stage.Frames(count);

    public void Seconds(double seconds) => stage.Seconds(seconds);

    public bool Until(Func<bool> condition) => stage.Until(condition);

    public void PressBack()
    {
        Keyboard.Take(new KeyEvent(KeyPhase.Down, Key.Escape, '\0', KeyModifiers.None, "", 0));
        Keyboard.Take(new KeyEvent(KeyPhase.Up, Key.Escape, '\0', KeyModifiers.None, "", 0));
    }

    /// <summary>Scenes and views that have ended, yet still take memory because someone holds them.</summary>
    public int CountHeld()
    {
        GC.Collect();
        return made.Count(it => it.TryGetTarget(out var component) && component.IsDestroyed);
    }

    public void Dispose()
    {
        stage.Dispose();
        Templates.Restore(typeof(SceneManager).Assembly);
    }

    private sealed class HeardController : SSController
    {
        public List<string> Heard = null!;

        public override void OnSet(object? data) => Heard.Add($"{Node.Name} set {data}".Trim());

        public override void OnShow() => Heard.Add($"{Node.Name} show");

        public override void OnHide() => Heard.Add($"{Node.Name} hide");
    }

    private sealed class HeardView : SVView
    {
        public List<string> Heard = null!;

        public override void OnSet(object? data) => Heard.Add($"{Node.Name} set {data}".Trim());
    }
}
