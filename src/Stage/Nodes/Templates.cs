using System.Collections;
using System.Reflection;

namespace Stage.Nodes;

/// <summary>The builders of screens, pop-ups, rows and tiles by their exact names.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Action<Node>> nodes = [];
    private static readonly Dictionary<string, Func<Node, IEnumerator?>> scenes = [];
    private static readonly HashSet<Assembly> known = [];

    /// <summary>Registers every method marked <see cref="TemplateAttribute"/> or <see cref="SceneTemplateAttribute"/>.</summary>
    public static void Discover(Assembly assembly)
    {
        if (!known.Add(assembly))
            return;
        foreach (var (mark, name, token) in Marked.MethodsOf(assembly, nameof(TemplateAttribute), nameof(SceneTemplateAttribute)))
        {
            var method = (MethodInfo)assembly.ManifestModule.ResolveMethod(token)!;
            if (mark == nameof(TemplateAttribute))
                Register(name, method.CreateDelegate<Action<Node>>());
            else if (method.ReturnType == typeof(void))
                RegisterScene(name, method.CreateDelegate<Action<Node>>());
            else
                RegisterScene(name, method.CreateDelegate<Func<Node, IEnumerator?>>());
        }
    }

    /// <summary>Puts an assembly's own builders back in place, after a test has stood in for some.</summary>
    public static void Restore(Assembly assembly)
    {
        known.Remove(assembly);
        Discover(assembly);
    }

    public static void Register(string name, Action<Node> build) => nodes[name] = build;

    public static void Remove(string name) => nodes.Remove(name);

    public static void RegisterScene(string name, Func<Node, IEnumerator?> build) => scenes[name] = build;

    public static void RegisterScene(string name, Action<Node> build) => scenes[name] = scene =>
    {
        build(scene);
        return null;
    };

    /// <summary>All that <see cref="Create"/> can build.</summary>
    public static IReadOnlyCollection<string> Names => nodes.Keys;

    public static bool Has(string name) => nodes.ContainsKey(name);

    public static bool HasScene(string name) => scenes.ContainsKey(name);

    /// <summary>Builds what is registered under the name; it wakes when it gets a parent in a scene.</summary>
    public static Node Create(string name, Node? parent = null)
    {
        if (!nodes.TryGetValue(name, out var build))
            throw new KeyNotFoundException($"No template is named \"{name}\".");
        var node = new Node(name);
        build(node);
        if (parent != null)
            node.SetParent(parent);
        return node;
    }

    internal static Func<Node, IEnumerator?> SceneBuilder(string name) =>
        scenes.TryGetValue(name, out var build) ? build : throw new KeyNotFoundException($"No scene is named \"{name}\".");
}
