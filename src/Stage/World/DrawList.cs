using Stage.Nodes;

namespace Stage.World;

/// <summary>All that is to be seen in the world, in the order in which it is drawn.</summary>
internal static class DrawList
{
    private static readonly List<Drawn> added = [];
    private static Entry[] entries = new Entry[256];
    private static int count;
    private static int treeSeen = -1;
    private static int nextTreeOrder;
    private static bool hasGaps;

    private struct Entry
    {
        public ulong Key;
        public Drawn? Item;
    }

    internal static int Count => count;

    /// <summary>Null when it went away while the others were drawn.</summary>
    internal static Drawn? At(int index) => entries[index].Item;

    internal static void Add(Drawn item) => added.Add(item);

    internal static void Remove(Drawn item)
    {
        if (added.Remove(item)) return;
        for (var i = 0; i < count; i++)
        {
            if (entries[i].Item != item) continue;
            entries[i].Item = null;
            hasGaps = true;
            return;
        }
    }

    /// <summary>Brings the list up to date. From one frame to the next it hardly changes, so that this is little work.</summary>
    internal static void Sort()
    {
        if (treeSeen != SceneTree.OrderVersion || added.Count > 0 || hasGaps)
        {
            treeSeen = SceneTree.OrderVersion;
            Settle();
            NumberTree();
        }

        for (var i = 0; i < count; i++) entries[i].Key = entries[i].Item!.SortKey;
        for (var i = 1; i < count; i++)
        {
            var entry = entries[i];
            var to = i;
            for (; to > 0 && IsBefore(entry, entries[to - 1]); to--) entries[to] = entries[to - 1];
            entries[to] = entry;
        }
    }

    /// <summary>True when the first is drawn over the second.</summary>
    internal static bool IsOver(Drawn first, Drawn second)
    {
        ulong a = first.SortKey, b = second.SortKey;
        return a != b ? a > b : first.TreeOrder > second.TreeOrder;
    }

    private static bool IsBefore(in Entry a, in Entry b) =>
        a.Key != b.Key ? a.Key < b.Key : a.Item!.TreeOrder < b.Item!.TreeOrder;

    private static void Settle()
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (entries[i].Item != null) entries[kept++] = entries[i];
        Array.Clear(entries, kept, count - kept);
        count = kept;
        hasGaps = false;
        if (entries.Length < count + added.Count) Array.Resize(ref entries, Math.Max(entries.Length * 2, count + added.Count));
        foreach (var item in added) entries[count++].Item = item;
        added.Clear();
    }

    /// <summary>Numbers what is drawn as the tree has it: parents before children, earlier siblings first.</summary>
    private static void NumberTree()
    {
        nextTreeOrder = 0;
        Number(SceneTree.KeptScene.Roots, null);
        for (var i = 0; i < SceneTree.Scenes.Count; i++) Number(SceneTree.Scenes[i].Roots, null);
    }

    private static void Number(IReadOnlyList<Node> nodes, Camera2D? seenBy)
    {
        for (var i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            if (!node.IsVisible) continue;
            var camera = Camera2D.OwnerOf(node) ?? seenBy;
            var components = node.Components;
            for (var k = 0; k < components.Count; k++)
            {
                if (components[k] is not Drawn item) continue;
                item.TreeOrder = nextTreeOrder++;
                item.SeenBy = camera;
            }
            Number(node.Children, camera);
        }
    }
}
