namespace Stage.Nodes;

/// <summary>A set of nodes that opens and closes together.</summary>
public sealed class Scene
{
    private readonly List<Node> roots = [];

    internal Scene(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<Node> Roots => roots;

    public bool IsOpen { get; internal set; } = true;

    /// <summary>A new empty node at the top of the scene.</summary>
    public Node Add(string name)
    {
        var node = new Node(name);
        Add(node);
        return node;
    }

    /// <summary>Moves a node, with all below it, to the top of this scene.</summary>
    public void Add(Node node) => node.MoveTo(null, this);

    internal int IndexOf(Node node) => roots.IndexOf(node);

    internal void Move(Node node, int index)
    {
        roots.Remove(node);
        roots.Insert(Math.Clamp(index, 0, roots.Count), node);
    }

    internal void Take(Node node) => roots.Add(node);

    internal void Release(Node node) => roots.Remove(node);
}
