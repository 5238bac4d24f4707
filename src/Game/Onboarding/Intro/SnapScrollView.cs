using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>
/// Pages that follow the finger from side to side and settle on one of them. Each is a <see cref="VisualState"/> of three looks:
/// gone to the left, in the middle, gone to the right.
/// </summary>
public sealed partial class SnapScrollView : Component, IPointerDown, IPointerDrag, IPointerUp
{
    /// <summary>Pixels of the phone by which a finger must go back for the page before.</summary>
    private const float minSnap = 20;
    private const float TapReach = 10, AutoSeconds = 0.5f;

    private readonly List<VisualState> children = [], activeChildren = [];
    private float prevProgress = -1;
    private float autoScrollCountdown;
    private bool inited;
    private Tween? tween;

    /// <summary>After the pages have moved to it.</summary>
    public event Action<float>? OnProgressChanged;

    /// <summary>A page was chosen.</summary>
    public event Action<int>? OnPageChanged;

    /// <summary>While a finger drags: whether it is away from where it went down.</summary>
    public event Action<bool>? OnDragging;

    /// <summary>0 is the first page in the middle, 1 the second.</summary>
    public float progress { get; set; }

    /// <summary>Pages that a finger moves across the whole screen.</summary>
    public float amountSwipe { get; set; } = 1;

    public float sensitive { get; set; } = 1;

    /// <summary>Settles where the finger was going, not on the nearest page.</summary>
    public bool snap { get; set; }

    public bool allowNext { get; set; } = true;

    public bool lockScroll { get; private set; }

    public bool autoScroll { get; set; }

    public float timeAutoScroll { get; set; } = 3;

    /// <summary>A list on a page that scrolls up and down.</summary>
    public ScrollView? scrollableContent { get; set; }

    public int PageCount => activeChildren.Count;

    public int CurrentPage => (int)MathF.Round(progress, MidpointRounding.ToEven);

    private bool isTweening => tween is { IsOver: false };

    public string GetCurrentPageName() => CurrentPage < PageCount ? activeChildren[CurrentPage].Node.Name : "";

    public void AddChild(VisualState? page)
    {
        if (page != null) children.Add(page);
    }

    public void SetLock(bool isLock) => lockScroll = isLock;

    /// <summary>Starts with these pages, in this order.</summary>
    public void Init(IEnumerable<string> activeItems)
    {
        KillAllTween();
        activeChildren.Clear();
        foreach (var name in activeItems)
        {
            if (children.Find(page => page.Node.Name == name) is not { } page) continue;
            page.Node.IsOn = true;
            activeChildren.Add(page);
        }
        progress = 0;
        UpdateChildren();
        inited = true;
        autoScrollCountdown = timeAutoScroll;
    }

    public void SetPage(int page, float tweenTime)
    {
        if (page == CurrentPage) return;
        autoScrollCountdown = timeAutoScroll;
        OnPageChanged?.Invoke(page);
        GoTo(page, tweenTime);
    }

    public void KillAllTween()
    {
        tween?.Stop();
        tween = null;
    }

    public void UpdateChildren()
    {
        if (progress == prevProgress) return;
        prevProgress = progress;
        for (var i = 0; i < activeChildren.Count; i++) activeChildren[i].SetState2(Math.Clamp(i - progress + 1, 0, 2));
        OnProgressChanged?.Invoke(progress);
    }

    protected override void Update()
    {
        if (!inited) return;
        UpdateChildren();
        if (!autoScroll || autoScrollCountdown <= 0) return;
        autoScrollCountdown -= (float)Time.Delta;
        if (autoScrollCountdown <= 0 && CurrentPage + 1 < PageCount) SetPage(CurrentPage + 1, AutoSeconds);
    }

    protected override void Disabled()
    {
        KillAllTween();
        StopRoutines();
    }

    private void GoTo(float page, float seconds, Action? arrived = null)
    {
        KillAllTween();
        if (seconds <= 0)
        {
            progress = page;
            UpdateChildren();
            arrived?.Invoke();
            return;
        }
        tween = Tween.Number(progress, page, seconds, value => progress = value, this).Ease(Ease.OutQuad).OnDone(() => arrived?.Invoke());
    }
}
