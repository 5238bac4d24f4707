namespace Stage.Nodes;

/// <summary>All open scenes, and what can be asked of them as a whole.</summary>
public static class SceneTree
{
    private static readonly List<Scene> scenes = [];
    private static readonly List<SceneLoad> loads = [];
    private static readonly List<Node> removed = [];
    private static readonly List<Scene> closing = [];

    /// <summary>One call for each node made, also for those of a copy.</summary>
    public static event Action<Node>? NodeCreated;

    public static IReadOnlyList<Scene> Scenes => scenes;

    /// <summary>The scene that takes nodes which name no other.</summary>
    public static Scene? ActiveScene { get; set; }

    /// <summary>Nodes here outlive every scene.</summary>
    public static Scene KeptScene { get; private set; } = new("Kept");

    /// <summary>Counts up when nodes came, went, moved in the tree or changed visibility.</summary>
    public static int OrderVersion { get; internal set; }

    internal static UpdateList Updates { get; } = new();

    public static Scene NewScene(string name)
    {
        var scene = new Scene(name);
        scenes.Add(scene);
        ActiveScene ??= scene;
        return scene;
    }

    internal static void Add(Scene scene) => scenes.Add(scene);

    /// <summary>Builds the scene registered under that name, in steps, and opens it beside the others or in their place.</summary>
    public static SceneLoad Load(string name, bool replaceOthers = false)
    {
        var load = new SceneLoad(name, replaceOthers);
        loads.Add(load);
        return load;
    }

    /// <summary>Closes the scene after this frame.</summary>
    public static void Close(Scene scene)
    {
        if (!scene.IsOpen || scene == KeptScene)
            return;
        scene.IsOpen = false;
        closing.Add(scene);
    }

    /// <summary>The first component of a type, base type or interface in any scene, hidden ones too unless told otherwise.</summary>
    public static T? Find<T>(bool hidden = true) where T : class
    {
        for (var i = -1; i < scenes.Count; i++)
        {
            var roots = (i < 0 ? KeptScene : scenes[i]).Roots;
            // Counted, since some ask in each frame and an enumerator would be left behind every time.
            for (var root = 0; root < roots.Count; root++)
            {
                if (roots[root].GetBelow<T>(hidden) is { } found)
                    return found;
            }
        }
        return null;
    }

    public static List<T> FindAll<T>(bool hidden = true) where T : class
    {
        var found = new List<T>();
        foreach (var root in KeptScene.Roots)
            root.CollectBelow(found, hidden);
        foreach (var scene in scenes)
        {
            foreach (var root in scene.Roots)
                root.CollectBelow(found, hidden);
        }
        return found;
    }

    /// <summary>A node by its name, or by its path from a scene's top, in any scene.</summary>
    public static Node? FindNode(string nameOrPath)
    {
        var slash = nameOrPath.IndexOf('/');
        var first = slash < 0 ? nameOrPath : nameOrPath[..slash];
        foreach (var scene in scenes.Prepend(KeptScene))
        {
            foreach (var root in scene.Roots)
            {
                if (root.IsDestroyed)
                    continue;
                var start = root.Name == first ? root : root.FindBelow(first);
                var found = slash < 0 ? start : start?.Find(nameOrPath[(slash + 1)..]);
                if (found != null)
                    return found;
            }
        }
        return null;
    }

    /// <summary>Tells every component that has woken before, hidden ones too.</summary>
    public static void Notify(AppNotice notice)
    {
        foreach (var component in FindAll<Component>())
        {
            if ((component.State & (ComponentState.Created | ComponentState.Destroyed)) == ComponentState.Created)
                component.CallNoticed(notice);
        }
    }

    internal static void Announce(Node node) => Frame.Fault.Raise(NodeCreated, node);

    internal static void Remove(Node node) => removed.Add(node);

    internal static void ApplyChanges()
    {
        for (var i = 0; i < loads.Count; i++)
            loads[i].Advance();
        loads.RemoveAll(static load => load.IsDone);

        // What closes may close other scenes with it.
        for (var i = 0; i < closing.Count; i++)
        {
            var scene = closing[i];
            foreach (var root in scene.Roots.ToArray())
                root.Destroy();
            scenes.Remove(scene);
            if (ActiveScene == scene)
                ActiveScene = scenes.FindLast(static other => other.IsOpen);
        }

        closing.Clear();

        // What is buried may remove more; that is buried too before the next frame.
        for (var i = 0; i < removed.Count; i++)
            removed[i].Bury();
        removed.Clear();
    }

    internal static void Opened(Scene scene, bool replaceOthers)
    {
        if (replaceOthers)
        {
            foreach (var other in scenes.ToArray())
            {
                if (other != scene)
                    Close(other);
            }
        }
        ActiveScene = scene;
    }

    internal static void Reset()
    {
        closing.Clear();
        loads.Clear();
        // What ends may ask for a service that ended before it, and so make another one.
        for (var round = 0; round < 5 && scenes.Append(KeptScene).Any(static scene => scene.Roots.Count > 0); round++)
        {
            foreach (var scene in scenes.Append(KeptScene).ToArray())
            {
                foreach (var root in scene.Roots.ToArray())
                    root.Destroy();
            }
            ApplyChanges();
        }
        scenes.Clear();
        Updates.Clear();
        KeptScene = new Scene("Kept");
        ActiveScene = null;
        NodeCreated = null;
    }
}
