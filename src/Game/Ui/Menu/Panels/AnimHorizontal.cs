using Game.Config;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Slides a panel from one side to the other, one piece after another from the top down.</summary>
/// <remarks>Its pieces are the panel's direct children, each as wide as the panel, and what <see cref="lBaseTrans"/> adds.</remarks>
public sealed partial class AnimHorizontal : Component
{
    private readonly List<Node> items = [];

    public PosCache posCacheType { get; private set; } = PosCache.CENTER;

    /// <summary>Shown while the panel moves or rests in sight.</summary>
    public Node? objActive { get; private set; }

    /// <summary>Its motion ends before the panel moves.</summary>
    public ScrollView? scrollView { get; set; }

    /// <summary>Seconds that each piece takes.</summary>
    public float duration { get; set; } = 0.25f;

    /// <summary>How much later each piece starts than the one above it.</summary>
    public float delayStep { get; set; } = 0.03f;

    public Node? centerPos { get; set; }

    public Node? rightPos { get; set; }

    public Node? leftPos { get; set; }

    /// <summary>What stands above it does not belong to the panel.</summary>
    public Node? topPos { get; set; }

    public Node? bottomPos { get; set; }

    /// <summary>The side to which <see cref="SwitchTo()"/> leaves.</summary>
    public PosCache swichType { get; set; } = PosCache.RIGHT;

    public PosCache posNextType { get; private set; } = PosCache.RIGHT;

    public List<Node> lBaseTrans { get; } = [];

    public MergeSceneType tabType { get; set; } = MergeSceneType.NONE;

    /// <summary>The panel rests in sight.</summary>
    public bool activeInScene { get; private set; }

    /// <summary>The pieces that are on their way, by "tween_item_" and their number.</summary>
    public Dictionary<string, Tween> currentTweens { get; } = [];

    public MergeSceneType GetTabType() => tabType;

    public void SetTarget(Node? target) => objActive = target;

    public void SetActiveTarget(Node? target, Node tab)
    {
        objActive = target;
        lBaseTrans.Clear();
        lBaseTrans.Add(tab);
    }

    /// <summary>Puts the panel somewhere at once.</summary>
    public void init(PosCache place)
    {
        SetRef();
        StopItems();
        var x = GetPosNext(place);
        foreach (var item in FindItems()) Put(item, x);
        if (place != PosCache.CENTER) objActive?.IsOn = false;
        posCacheType = place;
        activeInScene = place == PosCache.CENTER;
    }

    public void SwitchTo(PosCache target)
    {
        SetRef();
        StopItems();
        scrollView?.Stop();
        activeInScene = false;
        objActive?.IsOn = true;

        float from = GetPosNext(posCacheType), to = GetPosNext(target);
        FindItems().Sort(static (one, other) => other.Position.Y.CompareTo(one.Position.Y));
        var last = items.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            Put(items[i], from);
            var move = items[i].MoveXTo(to, duration).Delay(delayStep * i);
            if (i == last) move.OnDone(() => Arrive(target));
            currentTweens["tween_item_" + i] = move;
        }
        posCacheType = target;
    }

    public void SwitchTo() => SwitchTo(GetNext());

    public PosCache GetNext() => posNextType = (swichType, posCacheType) switch
    {
        (PosCache.RIGHT, PosCache.CENTER) => PosCache.RIGHT,
        (PosCache.RIGHT, _) => PosCache.CENTER,
        (_, PosCache.CENTER) => PosCache.CENTER,
        _ => PosCache.LEFT,
    };

    public float GetPosNext(PosCache place) => place switch
    {
        PosCache.LEFT => leftPos?.Position.X ?? 0,
        PosCache.CENTER => centerPos?.Position.X ?? 0,
        PosCache.RIGHT => rightPos?.Position.X ?? 0,
        _ => 0,
    };

    /// <summary>Takes the menu's marks where none were given.</summary>
    public void SetRef()
    {
        centerPos ??= SceneTree.FindNode("CenterPos");
        rightPos ??= SceneTree.FindNode("RightPos");
        leftPos ??= SceneTree.FindNode("LeftPos");
        topPos ??= SceneTree.FindNode("TopPos");
        bottomPos ??= SceneTree.FindNode("BottomPos");
    }

    private static void Put(Node item, float x) => item.Position = item.Position with { X = x };

    private List<Node> FindItems()
    {
        items.Clear();
        items.AddRange(lBaseTrans);
        var top = topPos?.Position.Y ?? float.MaxValue;
        foreach (var child in Node.Children)
        {
            if (child.IsOn && child.Position.Y < top && !items.Contains(child)) items.Add(child);
        }
        return items;
    }

    private void Arrive(PosCache target)
    {
        if (target == PosCache.CENTER) activeInScene = true;
        else objActive?.IsOn = false;
        currentTweens.Clear();
    }

    private void StopItems()
    {
        foreach (var move in currentTweens.Values) move.Stop();
        currentTweens.Clear();
    }
}
