using System.Collections;
using System.Numerics;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Services;

/// <summary>A list whose items may differ in size and wrap into lines. Only those in sight exist, from a pool or from the caller.</summary>
/// <remarks>Where items lie is in GDKScrollView.Placing.cs.</remarks>
public sealed partial class GDKScrollView : Component
{
    private readonly Dictionary<int, Node> shown = [];
    private readonly List<int> leaving = [];
    private ScrollView? scroll;
    private Action<int, Node>? _updateFunc;
    private Func<int, Vector2>? _itemSizeFunc;
    private Func<int>? _itemCountFunc;
    private Func<int, Node>? _itemGetFunc;
    private Action<Node>? _itemRecycleFunc;
    private int _dataCount;
    private bool dataChanged;
    private bool sizesChanged;
    private bool isScheduled;

    public Vector2 defaultItemSize { get; set; } = new(100);

    /// <summary>What items are copies of, unless the caller makes them.</summary>
    public Node? itemTemplate { get; set; }

    public ItemLayoutType layoutType { get; set; } = ItemLayoutType.Vertical;

    public ScrollView Scroll => scroll ??= Node.GetOrAdd<ScrollView>();

    /// <summary>The items in sight, by their index.</summary>
    public IReadOnlyDictionary<int, Node> Shown => shown;

    /// <summary>Fills an item with the data of an index.</summary>
    public void SetUpdateFunc(Action<int, Node>? func) => _updateFunc = func;

    public void SetItemSizeFunc(Func<int, Vector2>? func) => _itemSizeFunc = func;

    public void SetItemCountFunc(Func<int>? func) => _itemCountFunc = func;

    /// <summary>Lets the caller make the items and take them back. One without the other is ignored.</summary>
    public void SetItemGetAndRecycleFunc(Func<int, Node>? getFunc, Action<Node>? recycleFunc) =>
        (_itemGetFunc, _itemRecycleFunc) = getFunc != null && recycleFunc != null ? (getFunc, recycleFunc) : (null, null);

    public void ResetAllDelegates()
    {
        SetUpdateFunc(null);
        SetItemSizeFunc(null);
        SetItemCountFunc(null);
        SetItemGetAndRecycleFunc(null, null);
    }

    /// <summary>The index that an item shows, asked by itself or by anything in it; -1 for none. So a click handler can be added once, where the item is made.</summary>
    public int IndexOf(Node? part)
    {
        for (; part != null && part != Node; part = part.Parent)
        {
            foreach (var (index, item) in shown)
            {
                if (item == part)
                    return index;
            }
        }
        return -1;
    }

    /// <summary>Measures and shows all data anew, once at the end of the frame however often it is asked to.</summary>
    public void UpdateData(bool immediately = false)
    {
        sizesChanged = true;
        UpdateDataIncrementally(immediately);
    }

    /// <summary>As <see cref="UpdateData"/>, for data that was added or removed at the end: what is measured stays so.</summary>
    public void UpdateDataIncrementally(bool immediately = false)
    {
        dataChanged = true;
        if (!IsLive)
            return;
        if (immediately)
            Settle();
        else if (!isScheduled)
            Run(SettleAtEndOfFrame());
    }

    /// <summary>Brings the start of an item to the start of the view.</summary>
    public void ScrollTo(int index)
    {
        if (_dataCount == 0)
            return;
        var area = GetItemLocalRect(Math.Clamp(index, 0, _dataCount - 1));
        Scroll.JumpTo(IsVertical ? new Vector2(0, -area.Top) : new Vector2(area.X, 0));
    }

    protected override void Enabled()
    {
        Scroll.Scrolled += ShowSeen;
        isScheduled = false;
        if (dataChanged)
            UpdateDataIncrementally();
    }

    protected override void Disabled() => Scroll.Scrolled -= ShowSeen;

    protected override void Destroyed()
    {
        if (itemTemplate.IsAlive())
            GDKPrefabPool.DestroyPooled(itemTemplate);
    }

    private IEnumerator SettleAtEndOfFrame()
    {
        isScheduled = true;
        yield return Wait.EndOfFrame;
        isScheduled = false;
        if (dataChanged)
            Settle();
    }

    private void Settle()
    {
        Scroll.Vertical = IsVertical;
        Scroll.Horizontal = !IsVertical;
        if (itemTemplate != null)
            GDKPrefabPool.CreatePool(itemTemplate);
        _dataCount = _itemCountFunc?.Invoke() ?? 0;
        Forget(sizesChanged ? 0 : _dataCount);
        dataChanged = sizesChanged = false;
        Measure();
        Scroll.StayInside();
        foreach (var (index, item) in shown)
        {
            if (index < _dataCount)
                Fill(index, item);
        }
        ShowSeen();
    }

    private void ShowSeen()
    {
        if (dataChanged)
            return;
        var (first, last) = Seen();
        foreach (var index in shown.Keys)
        {
            if (index < first || index > last)
                leaving.Add(index);
        }
        foreach (var index in leaving)
        {
            shown.Remove(index, out var item);
            if (_itemRecycleFunc != null)
                _itemRecycleFunc(item!);
            else
                GDKPrefabPool.Recycle(item!);
        }
        leaving.Clear();
        for (var index = first; index <= last; index++)
        {
            if (!shown.ContainsKey(index))
                Fill(index, shown[index] = Take(index));
        }
    }

    private Node Take(int index)
    {
        var item = _itemGetFunc?.Invoke(index) ?? GDKPrefabPool.Spawn(
            itemTemplate ?? throw new InvalidOperationException($"{this} needs an itemTemplate or functions that make items."), Scroll.Content.Node);
        item.SetParent(Scroll.Content.Node);
        item.IsOn = true;
        return item;
    }

    private void Fill(int index, Node item)
    {
        _updateFunc?.Invoke(index, item);
        var area = GetItemLocalRect(index);
        item.Box().Place(Anchor.TopLeft, area.X, area.Top, area.Width, area.Height);
    }
}
