namespace Stage.Nodes;

/// <summary>Finding components and other nodes from a node.</summary>
public sealed partial class Node
{
    /// <summary>Names from the topmost parent down, joined by "/".</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>It is that node, or lies anywhere below it.</summary>
    public bool IsWithin(Node top)
    {
        for (var node = this; node != null; node = node.Parent)
        {
            if (node == top)
                return true;
        }
        return false;
    }

    /// <summary>The first component of that type, a base type or an interface; none when there is none.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T found && !components[i].IsDestroyed)
                return found;
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The component of this node or the nearest one below it, depth first.</summary>
    public T? GetBelow<T>(bool hidden = true) where T : class
    {
        if (!hidden && !IsVisible)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].GetBelow<T>(hidden) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The component of this node or of the nearest parent that has one.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
        {
            if (node.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Adds every such component of this node and all below to the list.</summary>
    public void CollectBelow<T>(List<T> found, bool hidden = true) where T : class
    {
        if (IsDestroyed || (!hidden && !IsVisible))
            return;
        foreach (var component in components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }
        foreach (var child in children)
            child.CollectBelow(found, hidden);
    }

    public List<T> GetAllBelow<T>(bool hidden = true) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, hidden);
        return found;
    }

    /// <summary>A node below by its path from here, such as "Panel/Title".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node.children.Find(child => child.Name == name && !child.IsDestroyed);
            if (node == null)
                return null;
        }
        return node;
    }

    /// <summary>The first node with that name anywhere below, depth first.</summary>
    public Node? FindBelow(string name)
    {
        foreach (var child in children)
        {
            if (child.IsDestroyed)
                continue;
            if (child.Name == name)
                return child;
            if (child.FindBelow(name) is { } found)
                return found;
        }
        return null;
    }
}
