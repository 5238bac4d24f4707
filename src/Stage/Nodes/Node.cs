using System.Runtime.InteropServices;

namespace Stage.Nodes;

/// <summary>A named thing in the tree of a scene. What it can do, its components do.</summary>
/// <remarks>
/// A new node without a parent is detached: build it up in peace, then give it a parent in a scene, and everything in
/// it wakes at once. Its place is in Node.Place.cs, searching in Node.Search.cs, copying in Node.Copy.cs.
/// </remarks>
public sealed partial class Node
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private bool isOn = true;

    public Node(string name, Node? parent = null)
    {
        Name = name;
        if (parent != null)
            SetParent(parent);
        SceneTree.Announce(this);
    }

    public string Name { get; set; }

    public Node? Parent { get; private set; }

    /// <summary>The scene it is in, or none while detached.</summary>
    public Scene? Scene { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The children, for those who go through many nodes in every frame. They hold while no node comes or goes.</summary>
    internal ReadOnlySpan<Node> AllChildren => CollectionsMarshal.AsSpan(children);

    /// <inheritdoc cref="AllChildren"/>
    internal ReadOnlySpan<Component> AllComponents => CollectionsMarshal.AsSpan(components);

    /// <summary>The node's own switch. It is visible only while all its parents are on too.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || IsDestroyed)
                return;
            isOn = value;
            if (Scene != null && (Parent?.IsVisible ?? true))
                SetVisible(value);
        }
    }

    /// <summary>On, in a scene, and so are all its parents.</summary>
    public bool IsVisible { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Place among its siblings, from 0. Later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? Scene?.IndexOf(this) ?? 0;
        set
        {
            if (Parent is { } parent)
            {
                parent.children.Remove(this);
                parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
                TellMoved();
            }
            else
            {
                Scene?.Move(this, value);
            }
            SceneTree.OrderVersion++;
        }
    }

    /// <summary>Adds a component; what <paramref name="setup"/> sets is there when it wakes.</summary>
    public T Add<T>(Action<T>? setup = null) where T : Component, new()
    {
        var component = new T();
        Attach(component);
        setup?.Invoke(component);
        Refresh(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        Refresh(component);
        return component;
    }

    /// <summary>Moves the node, with all below it, under another one; without a parent it is detached and sleeps.</summary>
    public void SetParent(Node? parent, bool keepPlace = false)
    {
        if (parent != null && parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Path} cannot move below itself.");
        }

        var (place, angle, scale) = keepPlace ? (Position, Angle, WorldScale) : default;
        MoveTo(parent, parent?.Scene);
        if (keepPlace)
        {
            Position = place;
            Angle = angle;
            WorldScale = scale;
        }
    }

    /// <summary>Puts this node where another one is: same parent, same place among its siblings, same spot. The other is destroyed.</summary>
    public void Replace(Node other)
    {
        var index = other.SiblingIndex;
        MoveTo(other.Parent, other.Scene);
        SiblingIndex = index;
        (LocalPosition, LocalAngle, LocalScale) = (other.localPosition, other.localAngle, other.localScale);
        other.Destroy();
    }

    /// <summary>Removes the node and all below it. It stops at once and is gone after this frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        SetVisible(false);
        MarkDestroyed();
        SceneTree.Remove(this);
    }

    /// <summary>Keeps the node when its scene closes.</summary>
    public void KeepAcrossScenes() => SceneTree.KeptScene.Add(this);

    /// <summary>Sends a named notice to the components of this node, and of all nodes below when asked to.</summary>
    public void Notify(string notice, object? data = null, bool below = false)
    {
        // Whoever gets it may come, go or move for it.
        foreach (var component in components.ToArray())
        {
            if (!component.IsDestroyed)
                component.CallNoticed(notice, data);
        }
        if (!below)
            return;
        foreach (var child in children.ToArray())
            child.Notify(notice, data, true);
    }

    public override string ToString() => Path;

    internal void MoveTo(Node? parent, Scene? scene)
    {
        if (Parent != null)
            Parent.children.Remove(this);
        else
            Scene?.Release(this);
        Parent = parent;
        if (parent != null)
            parent.children.Add(this);
        else
            scene?.Take(this);
        PlaceChanged();
        TellMoved();
        EnterScene(scene);
    }

    private void TellMoved()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].MovedInTree();
    }

    private void EnterScene(Scene? scene)
    {
        if (Scene != scene)
        {
            if (scene == null)
                SetVisible(false);
            Scene = scene;
            for (var i = 0; i < children.Count; i++)
                children[i].EnterScene(scene);
        }
        SceneTree.OrderVersion++;
        SetVisible(scene != null && isOn && (Parent?.IsVisible ?? true));
    }

    internal void Refresh(Component component)
    {
        var live = IsVisible && !component.IsDestroyed;
        if (live && (component.State & ComponentState.Created) == 0)
        {
            component.State |= ComponentState.Created;
            component.CallCreated();
        }

        // Waking may have switched the node or the component off again.
        live = IsVisible && component.IsOn && !component.IsDestroyed;
        if (live == component.IsLive)
            return;
        if (live)
        {
            component.State |= ComponentState.Enabled;
            SceneTree.Updates.Add(component);
            component.CallEnabled();
        }
        else
        {
            component.State &= ~ComponentState.Enabled;
            SceneTree.Updates.Remove(component);
            component.CallDisabled();
        }
    }

    internal void Remove(Component component)
    {
        if (component.IsDestroyed)
            return;
        var wasCreated = (component.State & ComponentState.Created) != 0;
        component.State |= ComponentState.Destroyed;
        Refresh(component);
        components.Remove(component);
        Routines.Routine.StopAll(component);
        if (wasCreated)
            component.CallDestroyed();
    }

    /// <summary>Between frames: lets go of the parent and tells the components.</summary>
    internal void Bury()
    {
        if (Parent != null)
            Parent.children.Remove(this);
        else
            Scene?.Release(this);
        BuryBelow();
    }

    private void BuryBelow()
    {
        foreach (var child in children.ToArray())
            child.BuryBelow();
        foreach (var component in components)
        {
            if ((component.State & ComponentState.Created) != 0)
                component.CallDestroyed();
        }
        children.Clear();
        Parent = null;
        Scene = null;
    }

    private void Attach(Component component)
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"{Name} is destroyed and takes no {component.GetType().Name}.");
        component.Node = this;
        components.Add(component);
    }

    private void SetVisible(bool visible)
    {
        if (IsVisible == visible)
            return;
        IsVisible = visible;
        SceneTree.OrderVersion++;

        // By index: waking components add and remove components and nodes, and switch nodes off.
        for (var i = 0; i < components.Count && IsVisible == visible;)
        {
            var component = components[i];
            Refresh(component);
            i = After(components, component, i);
        }
        if (!visible)
            Routines.Routine.StopAll(this);
        for (var i = 0; i < children.Count && IsVisible == visible;)
        {
            var child = children[i];
            if (child.isOn)
                child.SetVisible(visible);
            i = After(children, child, i);
        }
    }

    /// <summary>The place behind an item in a list that may have changed. Once the item has left, all others get another look.</summary>
    private static int After<T>(List<T> items, T item, int index) where T : class =>
        index < items.Count && items[index] == item ? index + 1 : items.IndexOf(item) + 1;

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components)
            component.State |= ComponentState.Destroyed;
        foreach (var child in children)
            child.MarkDestroyed();
    }
}
