using System.Collections;
using System.Numerics;
using Game.Analytics;
using Stage.Frame;
using Stage.Motions;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.App;

/// <summary>
/// Leads a view: a pop-up, screen or overlay that is made from a template and kept by <see cref="SV_Root"/>.
/// Override <see cref="OnSet"/> to take the data it was opened with.
/// </summary>
public class SVView : Component
{
    private Group? closed;

    /// <summary>Seconds of a motion where a view has no <see cref="svAnimation"/>.</summary>
    public static float TWEEN_DURATION = 0.2f;

    public TweenType showEase { get; set; } = TweenType.EaseOut;

    public TweenType HideEase { get; set; } = TweenType.EaseIn;

    /// <summary>Ends the view when it is hidden, instead of keeping it for next time.</summary>
    public bool removeOnClose { get; set; }

    public SVManager? svManager { get; internal set; }

    public SVAnimation? svAnimation { get; set; } = new();

    /// <summary>Comes and goes at once.</summary>
    public bool skipTween { get; set; }

    /// <summary>Place among its siblings: a view of a lower one enters as if the player went back.</summary>
    public int transitionIndex { get; set; }

    /// <summary>What it was last selected with.</summary>
    public object? data { get; internal set; }

    public SVState ViewState { get; internal set; } = SVState.Idle;

    /// <summary>The state before it began to show or hide.</summary>
    public SVState CacheState { get; private set; } = SVState.Idle;

    public SVRect SavedRect { get; private set; }

    /// <summary>It is a page: a small view that opens over it leaves it in sight.</summary>
    public bool FillsScreen { get; set; }

    /// <summary>Leaves what lies behind undimmed and open to touches.</summary>
    public bool ignoreFade { get; set; }

    /// <summary>Plays <see cref="onShow"/> and <see cref="onHide"/> instead of a plain motion.</summary>
    public bool useAinmation { get; set; }

    public Motion? onShow { get; set; }

    public Motion? onHide { get; set; }

    public MotionPlayer? animationController { get; set; }

    public TypeView typeView { get; internal set; }

    public bool IsStarted { get; private set; }

    internal Routine? transitionCorotine { get; set; }

    /// <summary>The frame in which it was made.</summary>
    internal long MadeIn { get; } = Time.FrameCount;

    /// <summary>True for views that are made anew each time they open.</summary>
    public virtual bool InstantNewWhenGet => false;

    public Box Box => Node.Box();

    public virtual void OnKeyBack() => OnClose();

    /// <summary>Gets what the view was opened with, before it shows.</summary>
    public virtual void OnSet(object? data) { }

    /// <summary>At the first start, and each time the view is switched on after that.</summary>
    public virtual void OnEnableFS() { }

    /// <summary>The language has changed while the view is open. Labels that were given a key have followed by themselves.</summary>
    public virtual void OnLanguageChanged() { }

    /// <summary>The view ends.</summary>
    public virtual void OnHide() { }

    /// <summary>Once, before the view first shows.</summary>
    public virtual void Init() { }

    /// <summary>Closes this view, and shows the one opened before it if none lies over it.</summary>
    public virtual void OnClose() => svManager?.Close(this);

    public virtual IEnumerator PlayShow() => Play(onShow);

    public virtual IEnumerator PlayHide() => Play(onHide);

    public virtual IEnumerator OnBeforeShow()
    {
        CacheState = ViewState;
        ViewState = SVState.BeforeShow;
        yield break;
    }

    /// <summary>The view is in its place.</summary>
    public virtual void OnAfterShow() => ScenePopupTracking.StoreCurrentPopup(Node.Name);

    public virtual void OnBeforeHide()
    {
        ScenePopupTracking.RemoveCurrentPopup(Node.Name);
        CacheState = ViewState;
        ViewState = SVState.BeforeHide;
    }

    public virtual void OnAfterHide() { }

    /// <summary>Puts the view in its place without a motion.</summary>
    public virtual void ForceShow() => Box.SetAnchors(SavedRect.anchorMin, SavedRect.anchorMax);

    /// <summary>Puts the view out of sight without a motion.</summary>
    public virtual void ForceHide()
    {
        transitionCorotine?.Stop();
        Box.SetAnchors(SavedRect.anchorMin - Vector2.One, SavedRect.anchorMax - Vector2.One);
    }

    /// <summary>Moves the view in.</summary>
    public virtual IEnumerator Show(SVPosition motion)
    {
        Node.IsOn = true;
        if (useAinmation)
            return PlayShow();
        return Move(motion, isIn: true, svAnimation?.showEase ?? showEase);
    }

    /// <summary>Moves the view out.</summary>
    public virtual IEnumerator Hide(SVPosition motion) => useAinmation ? PlayHide() : Move(motion, isIn: false, svAnimation?.hideEase ?? HideEase);

    /// <summary>Something lies over it now. It stays as it is, and is no longer where the player is.</summary>
    internal void Pause()
    {
        ScenePopupTracking.RemoveCurrentPopup(Node.Name);
        CacheState = ViewState;
        ViewState = SVState.Pause;
    }

    /// <summary>In front again, or for the first time if it was covered on its way in.</summary>
    internal void Resume()
    {
        var wasReady = CacheState == SVState.Ready;
        ViewState = SVState.Ready;
        if (wasReady)
            ScenePopupTracking.StoreCurrentPopup(Node.Name);
        else
            Fault.Guard(this, OnAfterShow);
    }

    /// <summary>A view on its way out takes no more presses: a second tap would close what lies below it.</summary>
    internal void TakePresses(bool takes)
    {
        if (closed == null && !takes)
            closed = Node.Add<Group>(group => group.BlocksPresses = false);
        if (closed != null)
            closed.IsOn = !takes;
    }

    internal void SaveRect() => SavedRect = new SVRect(Box.AnchorMin, Box.AnchorMax);

    protected override void Enabled()
    {
        if (IsStarted)
            OnEnableFS();
    }

    protected override void Started()
    {
        OnEnableFS();
        IsStarted = true;
    }

    protected override void Destroyed() => OnHide();

    private IEnumerator Move(SVPosition motion, bool isIn, TweenType ease)
    {
        var seconds = svAnimation?.time ?? TWEEN_DURATION;
        var (min, size) = (SavedRect.anchorMin, SavedRect.anchorMax - SavedRect.anchorMin);
        var direction = SVManager.GetSVDirection(motion);
        if (direction == Vector2.Zero || skipTween)
            ForceShow();
        if (skipTween)
            return Nothing();
        if (direction != Vector2.Zero)
            return SVTween.Anchor(Box, seconds, size, isIn ? min + direction : min, isIn ? min : min + direction, ease);
        if (motion is SVPosition.ZoomIn or SVPosition.ZoomOut)
            return SVTween.Scale(Box, seconds, isIn ? Vector2.Zero : Vector2.One, isIn ? Vector2.One : Vector2.Zero, ease);
        return Node.Components.FirstOrDefault(component => component is Group && component != closed) is Group group ? SVTween.CanvasAlpha(group, seconds, isIn ? 0 : 1, isIn ? 1 : 0) : Nothing();
    }

    private IEnumerator Play(Motion? clip)
    {
        if (clip == null || animationController is not { } player)
            yield break;
        player.Stop();
        player.AddMotion(clip).Play(clip.Name);
        yield return Wait.Seconds(clip.Length);
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }
}
