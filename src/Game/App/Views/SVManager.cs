using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>
/// Keeps the views of one kind with the order in which they were opened, and shows one of them at a time, with the page
/// that it lies on. How they change places is in SVManager.Transition.cs.
/// </summary>
public partial class SVManager : Component
{
    private bool _inited;

    /// <summary>What was opened, the front view on top.</summary>
    public Stack<SVHistory> svview_stack { get; } = new();

    public TypeView typeView { get; set; }

    /// <summary>The motions of a view that names none.</summary>
    public SVPosition InFrom { get; set; } = SVPosition.ZoomIn;

    public SVPosition OutTo { get; set; } = SVPosition.ZoomOut;

    /// <summary>Dims what lies below the views and takes the touches there.</summary>
    public Group? Fader { get; set; }

    /// <summary>The first view is there without a motion.</summary>
    public bool SkipTweenFirstTime { get; set; }

    /// <summary>The views that exist, shown or not.</summary>
    public List<SVView> views { get; } = [];

    public bool isBusy { get; private set; }

    public SVView? GetCurrentView() => _current.OrNull();

    public SVView? GetView(string name) => views.Find(view => view.IsAlive() && view.Node.Name == name);

    internal bool Has(string name) => svview_stack.Any(entry => entry.stateName == name);

    public bool isTweening(SVView view) => view.ViewState is SVState.Showing or SVState.Hiding;

    public void DestroyView(SVView? view)
    {
        if (view == null)
            return;
        views.Remove(view);
        if (view.IsAlive())
            view.Node.Destroy();
    }

    public static Vector2 GetSVDirection(SVPosition position) => position switch
    {
        SVPosition.Left => new Vector2(-1, 0),
        SVPosition.Right => new Vector2(1, 0),
        SVPosition.Top => new Vector2(0, 1),
        SVPosition.Bottom => new Vector2(0, -1),
        _ => Vector2.Zero,
    };

    /// <summary>Brings a view to the front, and takes away the one that is there. No name, or an unknown one, only takes away.</summary>
    /// <returns>The view, when it was not in front already.</returns>
    public SVView? UpdateView(string to, object? data = null)
    {
        if (_inited)
            SkipTweenFirstTime = false;
        else
            Begin();

        var target = to.Length == 0 ? null : GetView(to);
        if (target == GetCurrentView())
            return null;
        if (target != null)
            target.data = data;
        var page = target == null ? null : PageBehind();
        CutShort(target, page);
        transitionCorotine = Run(DoTransition(GetCurrentView(), target, page));
        return target;
    }

    /// <summary>Hides the front view.</summary>
    public void HideTop() => UpdateView("");

    /// <summary>Closes the newest opening of a view. One that is closed already stays so.</summary>
    internal void Close(SVView view)
    {
        if (svview_stack.FirstOrDefault(entry => entry.stateName == view.Node.Name) is not { } closed)
            return;
        var isFront = svview_stack.Peek() == closed;
        Forget(entry => entry == closed);
        MessageBus.Annouce(MessageBusType.OnPopupClose);
        if (isFront)
            SV_Root.Instance.ShowAgain(this, typeView);
    }

    /// <summary>Hides the front view and forgets what was opened before it.</summary>
    internal void CloseAll()
    {
        if (svview_stack.Count == 0)
            return;
        UpdateView("");
        Forget(_ => true);
    }

    /// <summary>Takes openings out of the history, without a change of what is seen.</summary>
    internal void Forget(Predicate<SVHistory> isGone)
    {
        var entries = svview_stack.Reverse().ToArray();
        svview_stack.Clear();
        foreach (var entry in entries)
        {
            if (isGone(entry))
                SceneManager.Instance.Remove(entry.Layer);
            else
                svview_stack.Push(entry);
        }
        // A page may close while a question lies over it.
        foreach (var page in views.FindAll(view => view.ViewState == SVState.Pause && !Has(view.Node.Name)))
            lstTransition.Add(Run(Hide(page, page.svAnimation?.hide ?? OutTo)));
    }

    /// <summary>Gives the front view its level, and the page behind it; the others have none until they show again.</summary>
    internal void TakeLevels()
    {
        var page = EntryBehind();
        foreach (var entry in svview_stack)
        {
            if (entry.Layer is not { } layer)
                continue;
            layer.IsShown = entry == svview_stack.Peek() || entry == page;
            if (!layer.IsShown)
                layer.Level = 0;
        }
        SceneManager.Instance.Arrange();
        PlaceFader();
    }

    /// <summary>Draws a view at a level.</summary>
    internal void Place(string name, int level)
    {
        if (GetView(name) is { } view)
            SSSceneManager.SortCanvases(view.Node, SSSceneManager.DEPTH_DISTANCE * level);
        PlaceFader();
    }

    /// <summary>The page that stays in sight behind a small view in front. Without a fader nothing would tell them apart.</summary>
    private SVHistory? EntryBehind() => Fader != null && svview_stack.TryPeek(out var front) && GetView(front.stateName) is { FillsScreen: false }
        ? svview_stack.Skip(1).FirstOrDefault(entry => GetView(entry.stateName) is { FillsScreen: true })
        : null;

    private SVView? PageBehind() => EntryBehind() is { } entry ? GetView(entry.stateName) : null;

    private void Begin()
    {
        _inited = true;
        foreach (var view in views)
            view.Node.IsOn = false;
        if (Fader == null)
            return;
        Fader.Alpha = 0;
        Fader.Node.IsOn = false;
    }
}
