using System.Numerics;
using Stage.Nodes;

namespace Game.Services;

/// <summary>The operations of the <see cref="GDKPrefabPool"/> on the node, or on a component of it, that they are about.</summary>
public static class ObjectPoolExtensions
{
    public static void CreatePool(this Node template, int initialPoolSize = 0) => GDKPrefabPool.CreatePool(template, initialPoolSize);

    public static Node Spawn(this Node template, Node? parent = null, Vector3 position = default, float angle = 0) =>
        GDKPrefabPool.Spawn(template, parent, position, angle);

    public static void Recycle(this Node copy) => GDKPrefabPool.Recycle(copy);

    public static void RecycleAll(this Node template) => GDKPrefabPool.RecycleAll(template);

    public static bool IsSpawned(this Node copy) => GDKPrefabPool.IsSpawned(copy);

    public static int CountPooled(this Node template) => GDKPrefabPool.CountPooled(template);

    public static int CountSpawned(this Node template) => GDKPrefabPool.CountSpawned(template);

    public static List<Node> GetPooled(this Node template) => GDKPrefabPool.GetPooled(template);

    public static List<Node> GetSpawned(this Node template) => GDKPrefabPool.GetSpawned(template);

    public static void DestroyPooled(this Node template) => GDKPrefabPool.DestroyPooled(template);

    public static void DestroyAll(this Node template) => GDKPrefabPool.DestroyAll(template);

    public static void CreatePool<T>(this T template, int initialPoolSize = 0) where T : Component => GDKPrefabPool.CreatePool(template.Node, initialPoolSize);

    /// <summary>The same component of a copy.</summary>
    public static T Spawn<T>(this T template, Node? parent = null, Vector3 position = default, float angle = 0) where T : Component =>
        GDKPrefabPool.Spawn(template.Node, parent, position, angle).Get<T>()!;

    public static void Recycle<T>(this T copy) where T : Component => GDKPrefabPool.Recycle(copy.Node);

    public static void RecycleAll<T>(this T template) where T : Component => GDKPrefabPool.RecycleAll(template.Node);

    public static bool IsSpawned<T>(this T copy) where T : Component => GDKPrefabPool.IsSpawned(copy.Node);

    public static int CountPooled<T>(this T template) where T : Component => GDKPrefabPool.CountPooled(template.Node);

    public static int CountSpawned<T>(this T template) where T : Component => GDKPrefabPool.CountSpawned(template.Node);

    public static List<T> GetPooled<T>(this T template) where T : Component => GDKPrefabPool.GetPooled(template.Node).ConvertAll(static copy => copy.Get<T>()!);

    public static List<T> GetSpawned<T>(this T template) where T : Component => GDKPrefabPool.GetSpawned(template.Node).ConvertAll(static copy => copy.Get<T>()!);

    public static void DestroyPooled<T>(this T template) where T : Component => GDKPrefabPool.DestroyPooled(template.Node);

    public static void DestroyAll<T>(this T template) where T : Component => GDKPrefabPool.DestroyAll(template.Node);
}
