using Game.Analytics;
using Game.Kit;
using Stage.Nodes;

namespace Game.Playlists;

/// <summary>A screen about playlists. It lies on <see cref="StackViewController"/>, slides in over the menu, and out again.</summary>
public abstract class BaseViewController : Component
{
    /// <summary>What it was opened with; a song may come between, and it is opened with the same again.</summary>
    public Dictionary<string, object?> Options { get; private set; } = [];

    /// <summary>The view is gone.</summary>
    public event Action? OnClosed;

    protected Page Page { get; private set; } = null!;

    /// <summary>Opening found that there is nothing to show.</summary>
    internal bool IsRefused { get; private set; }

    /// <summary>The way out of the view, by button or back key.</summary>
    public virtual void Back()
    {
        ScenePopupTracking.RemoveCurrentPopup(Node.Name);
        if (StackViewController.Instance.Has(this)) StackViewController.Instance.Pop(this);
        else IsRefused = true;
    }

    public virtual void OnAnimationStarted(bool isMoveIn) { }

    public virtual void OnAnimationEnded(bool isMoveIn) { }

    internal void Initialize(Dictionary<string, object?> options)
    {
        ScenePopupTracking.StoreCurrentPopup(Node.Name);
        Options = options;
        Page = Page.Build(Node, "Playlist.Title", Back);
        OnInitialized();
    }

    /// <summary>Reads the options and fills the page.</summary>
    protected abstract void OnInitialized();

    protected string Option(string name) => Options.GetValueOrDefault(name) as string ?? "";

    protected override void Destroyed() => OnClosed?.Invoke();
}
