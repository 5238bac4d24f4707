using System.Numerics;
using Stage.Nodes;

namespace Game.Services;

/// <summary>Keeps copies of nodes that are not in use, to hand them out again, the oldest first.</summary>
/// <remarks>Only what has a pool, made with <see cref="CreatePool"/>, comes back to it; other copies end when they are recycled.</remarks>
public sealed class GDKPrefabPool : Component
{
    private static GDKPrefabPool? _instance;

    private readonly Dictionary<Node, Queue<Node>> _pooledObjects = [];
    private readonly Dictionary<Node, Node> _spawnedObjects = [];
    private bool _startupPoolsCreated;

    public static GDKPrefabPool instance => _instance.OrNull() ?? (_instance = SceneTree.Find<GDKPrefabPool>() ?? SceneTree.KeptScene.Add("ObjectPool").Add<GDKPrefabPool>());

    public StartupPoolMode startupPoolMode { get; set; } = StartupPoolMode.AtCreation;

    /// <summary>The nodes to have copies of from the start, and how many.</summary>
    public List<(int size, Node prefab)> startupPools { get; } = [];

    public static void CreateStartupPools()
    {
        var pool = instance;
        if (pool._startupPoolsCreated)
            return;
        pool._startupPoolsCreated = true;
        foreach (var (size, prefab) in pool.startupPools)
            CreatePool(prefab, size);
    }

    /// <summary>Gives a node a pool, with some hidden copies to begin with.</summary>
    public static void CreatePool(Node template, int initialPoolSize = 0)
    {
        var idle = new Queue<Node>();
        if (!instance._pooledObjects.TryAdd(template, idle))
            return;
        while (idle.Count < initialPoolSize)
        {
            var copy = template.Copy();
            copy.IsOn = false;
            copy.SetParent(instance.Node);
            idle.Enqueue(copy);
        }
    }

    /// <summary>Takes a copy out of the pool, or makes one, below a parent or at the top of the present scene.</summary>
    public static Node Spawn(Node template, Node? parent = null, Vector3 position = default, float angle = 0)
    {
        var copy = TakeIdle(template);
        var isNew = copy == null;
        copy ??= template.Copy();
        if (parent != null)
            copy.SetParent(parent);
        else
            (SceneTree.ActiveScene ?? SceneTree.KeptScene).Add(copy);
        (copy.LocalScale, copy.LocalPosition, copy.LocalAngle) = (template.LocalScale, position, angle);
        if (!isNew)
            copy.IsOn = true;
        if (instance._pooledObjects.ContainsKey(template))
            instance._spawnedObjects[copy] = template;
        return copy;
    }

    /// <summary>Gives a copy back. One that no pool knows ends.</summary>
    public static void Recycle(Node copy)
    {
        if (!instance._spawnedObjects.Remove(copy, out var template))
        {
            copy.Destroy();
            return;
        }
        if (copy.IsDestroyed)
            return;
        instance._pooledObjects[template].Enqueue(copy);
        copy.IsOn = false;
        copy.SetParent(instance.Node, keepPlace: true);
    }

    public static void RecycleAll(Node template)
    {
        foreach (var copy in GetSpawned(template))
            Recycle(copy);
    }

    public static void RecycleAll()
    {
        foreach (var copy in instance._spawnedObjects.Keys.ToArray())
            Recycle(copy);
    }

    public static bool IsSpawned(Node copy) => instance._spawnedObjects.ContainsKey(copy);

    public static int CountPooled(Node template) => instance._pooledObjects.TryGetValue(template, out var idle) ? idle.Count : 0;

    public static int CountSpawned(Node template) => instance._spawnedObjects.Values.Count(other => other == template);

    public static int CountAllPooled() => instance._pooledObjects.Values.Sum(idle => idle.Count);

    public static List<Node> GetPooled(Node template) => [.. instance._pooledObjects.GetValueOrDefault(template) ?? []];

    public static List<Node> GetSpawned(Node template) =>
        instance._spawnedObjects.Where(entry => entry.Value == template).Select(entry => entry.Key).ToList();

    /// <summary>Ends the copies that are not in use; the pool stays.</summary>
    public static void DestroyPooled(Node template)
    {
        if (!instance._pooledObjects.TryGetValue(template, out var idle))
            return;
        while (idle.TryDequeue(out var copy))
            copy.Destroy();
    }

    /// <summary>Ends every copy, in use or not.</summary>
    public static void DestroyAll(Node template)
    {
        RecycleAll(template);
        DestroyPooled(template);
    }

    protected override void Created()
    {
        if (_instance.IsAlive() && _instance != this)
        {
            Destroy();
            return;
        }
        _instance = this;
        Node.KeepAcrossScenes();
        if (startupPoolMode == StartupPoolMode.AtCreation)
            CreateStartupPools();
    }

    protected override void Started()
    {
        if (startupPoolMode == StartupPoolMode.AtStart)
            CreateStartupPools();
    }

    private static Node? TakeIdle(Node template)
    {
        if (!instance._pooledObjects.TryGetValue(template, out var idle))
            return null;
        while (idle.TryDequeue(out var copy))
        {
            if (!copy.IsDestroyed)
                return copy;
        }
        return null;
    }
}
