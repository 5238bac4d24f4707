/*
 * Gathers the requests made while a group is open, so that callers hear one result for all of
 * them. BeginGroup puts a group on a stack, Add files each new request with the group on top only,
 * and EndGroup closes it. Settle checks the members at closing and whenever a followed request
 * calls it, and decides whether the group has failed, goes on or is complete.
 */
namespace Game.App;

/// <summary>Requests that count as one: every request made between <see cref="BeginGroup"/> and <see cref="EndGroup"/> belongs to it.</summary>
public sealed class R2_Group : R2_Process
{
    private static readonly Dictionary<string, R2_Group> groupMap = [];
    private static readonly Stack<R2_Group> openedGroups = new();

    private readonly List<R2_Asset> assets = [];
    private bool isClosed;

    private R2_Group(string name) => groupName = name;

    public string groupName { get; }

    /// <summary>What has loaded, by global id or else by id.</summary>
    public Dictionary<string, object> loadedDict { get; } = [];

    public static R2_Group BeginGroup(string name)
    {
        // A name used again replaces the older group in the map; that one can still settle, but
        // GetGroup no longer finds it.
        var group = groupMap[name] = new R2_Group(name);
        openedGroups.Push(group);
        group.TriggerOnStart();
        return group;
    }

    public static void EndGroup(string name)
    {
        // Groups close in the reverse order of opening. With A and then B open, EndGroup("A") only
        // warns, and B stays open and goes on collecting.
        if (!openedGroups.TryPeek(out var group))
            LogV2.LogWarning("EndGroup failed, no group being openned + \n" + name);
        else if (group.groupName != name)
            LogV2.LogWarning($"Begin/End Group not matched !\n Expecting to End group with name <{name}> but the last opened group was <{group.groupName}>");
        else
        {
            openedGroups.Pop();
            group.isClosed = true;
            // The members may all be done before the group closes, and an empty group has none to
            // call Settle, so it must run here.
            group.Settle();
        }
    }

    public static R2_Group? GetGroup(string name) => groupMap.GetValueOrDefault(name);

    public R2_Group Set_OnProgress(Action<float> callback)
    {
        AddOnProgress(callback);
        return this;
    }

    /// <summary>Called with <see cref="loadedDict"/> when everything is there.</summary>
    public R2_Group Set_OnComplete(Action<object> callback)
    {
        AddOnComplete(callback);
        return this;
    }

    /// <summary>Called once, when the first of them fails.</summary>
    public R2_Group Set_OnError(Action<string> callback)
    {
        AddOnError(callback);
        return this;
    }

    internal static void Add(R2_Asset asset)
    {
        if (!openedGroups.TryPeek(out var group))
            return;
        group.assets.Add(asset);
        asset.Follow(group.Settle);
    }

    private void Settle()
    {
        // Without the check of isClosed, an early finisher would complete a group that is still
        // being filled.
        if (!isClosed || isDone)
            return;
        if (assets.Find(asset => asset.isError) is { } failed)
        {
            TriggerOnError($"OnDependencyStatus() - Failed to load important asset \n{failed}\n in group \n{groupName}");
            return;
        }
        // Average throws on an empty list, so an empty group counts as 1.
        TriggerOnProgress(assets.Count == 0 ? 1 : assets.Average(asset => asset.progress));
        if (assets.Exists(asset => !asset.isComplete))
            return;
        // Two members with the same key leave one entry, that of the later request.
        foreach (var asset in assets)
            loadedDict[asset.globalId ?? asset.assetId] = asset.loadedData!;
        TriggerOnComplete(loadedDict);
    }
}
