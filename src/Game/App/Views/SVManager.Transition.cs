using System.Collections;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.App;

// Moves one view out and another in. A new selection may cut a running transition short at any point.
// A page over which a small view opens stays where it is, paused below the fader.
public partial class SVManager
{
    private readonly List<Routine> lstTransition = [];
    private Routine? transitionCorotine;
    private SVView? _current;
    private SVView? cacheViewFrom;
    private SVView? cacheViewTo;
    private int hiding;
    private bool isShowing;

    /// <summary>The fader still lies over a page that is in front again.</summary>
    private bool isUncovering;

    /// <summary>The fader's speed in alpha a second.</summary>
    public float speed { get; set; } = 1;

    /// <summary>Ends the running transition where it stands: what was on its way, in or out, is out of sight at once.</summary>
    public void StopCurrentTransition() => CutShort(null, null);

    private void CutShort(SVView? wanted, SVView? page)
    {
        isBusy = isShowing = false;
        hiding = 0;
        transitionCorotine?.Stop();
        foreach (var routine in lstTransition)
            routine.Stop();
        lstTransition.Clear();
        var (from, to) = (cacheViewFrom, cacheViewTo);
        cacheViewFrom = cacheViewTo = null;
        if (from.IsAlive())
            Drop(from, from == wanted);
        // A page on its way in gets there by itself, below what opens over it.
        if (to.IsAlive() && (to != page || to.ViewState < SVState.Showing))
            Drop(to, to == wanted);
        foreach (var left in views.FindAll(static view => view.ViewState == SVState.Hiding))
            Drop(left, left == wanted);
    }

    private IEnumerator DoTransition(SVView? from, SVView? to, SVView? page)
    {
        isBusy = true;
        _current = to;
        if (Fader != null)
            lstTransition.Add(Run(MoveFader(to, isCovering: from != null && from == page)));
        foreach (var left in views.FindAll(view => view.ViewState == SVState.Pause && view != to && view != page))
            lstTransition.Add(Run(Hide(left, left.svAnimation?.hide ?? OutTo)));
        if (page != null && page.ViewState != SVState.Pause)
            Pause(page);
        if (from == page)
            from = null;
        if (to is { ViewState: SVState.Pause })
        {
            to.Resume();
            to = null;
        }
        (cacheViewFrom, cacheViewTo) = (from, to);

        var isBack = from != null && to != null && to.transitionIndex < from.transitionIndex;
        if (from != null)
        {
            var motion = to == null || isBack ? from.svAnimation?.hide ?? OutTo : from.svAnimation?.show ?? InFrom;
            lstTransition.Add(Run(Hide(from, motion)));
        }
        if (to != null)
        {
            var motion = isBack ? to.svAnimation?.hide ?? OutTo : to.svAnimation?.show ?? InFrom;
            lstTransition.Add(Run(Show(to, motion)));
        }
        while (isShowing || hiding > 0)
            yield return null;

        isBusy = false;
        cacheViewFrom = cacheViewTo = null;
    }

    private IEnumerator Show(SVView view, SVPosition motion)
    {
        isShowing = true;
        Prepare(view);
        view.Node.IsOn = true;
        view.Node.SiblingIndex = int.MaxValue;
        view.ForceHide();
        if (view.useAinmation)
            view.ForceShow();
        if (view.ViewState is SVState.Init or SVState.BeforeShow or SVState.Hidden && view.Run(view.OnBeforeShow()) is { IsOver: false } before)
            yield return before;

        view.ViewState = SVState.Showing;
        view.TakePresses(true);
        if (SkipTweenFirstTime)
        {
            SkipTweenFirstTime = false;
            view.ForceShow();
        }
        else
        {
            yield return view.transitionCorotine = view.Run(view.Show(motion));
        }
        view.ViewState = SVState.AfterShow;
        Fault.Guard(view, view.OnAfterShow);
        view.ViewState = SVState.Ready;
        isShowing = false;
    }

    /// <summary>Keeps a page in sight behind what opens over it, or brings it back there.</summary>
    private void Pause(SVView page)
    {
        if (page.ViewState < SVState.Showing || page.ViewState > SVState.Ready)
        {
            Prepare(page);
            page.Node.IsOn = true;
            page.ForceShow();
            page.TakePresses(true);
            page.Run(page.PlayShow());
        }
        page.Pause();
    }

    private static void Prepare(SVView view)
    {
        if (view.ViewState != SVState.Idle)
            return;
        view.SaveRect();
        Fault.Guard(view, view.Init);
        view.ViewState = SVState.Init;
    }

    private IEnumerator Hide(SVView view, SVPosition motion)
    {
        hiding++;
        if (view.ViewState != SVState.BeforeShow)
        {
            Fault.Guard(view, view.OnBeforeHide);
            view.ViewState = SVState.Hiding;
            view.TakePresses(false);
            view.Node.IsOn = true;
            yield return view.transitionCorotine = view.Run(view.Hide(motion));
            view.ViewState = SVState.AfterHide;
            Fault.Guard(view, view.OnAfterHide);
        }
        PutAway(view);
        hiding--;
    }

    /// <summary>Takes a view away at once, wherever it stands. One that comes straight back is not ended.</summary>
    private void Drop(SVView view, bool isWanted)
    {
        view.ForceHide();
        if (view.ViewState is SVState.AfterShow or SVState.Ready)
            Fault.Guard(view, view.OnBeforeHide);
        if (view.ViewState is SVState.BeforeHide or SVState.Hiding)
            Fault.Guard(view, view.OnAfterHide);
        if (view == _current)
            _current = null;
        if (isWanted)
            view.ViewState = SVState.Hidden;
        else
            PutAway(view);
    }

    private void PutAway(SVView view)
    {
        view.ViewState = SVState.Hidden;
        view.Node.IsOn = false;
        if (view.removeOnClose)
            DestroyView(view);
    }

    /// <summary>Dims what lies below the view. Between a page and a small view over it the fader changes places, unseen.</summary>
    private IEnumerator MoveFader(SVView? to, bool isCovering)
    {
        var wasUncovering = isUncovering;
        isUncovering = to is { ViewState: SVState.Pause };
        if (isCovering && !wasUncovering)
            Fader!.Alpha = 0;
        if (isUncovering)
        {
            yield return Fade(0);
            isUncovering = false;
            PlaceFader();
            Fader!.Node.IsOn = true;
            Fader.Alpha = 1;
        }
        else
        {
            yield return Fade(to is { ignoreFade: false } ? 1 : 0);
        }
    }

    private void PlaceFader()
    {
        if (!isUncovering && Fader?.Node.Get<Canvas>() is { } shade && svview_stack.TryPeek(out var front) && front.Layer is { Level: > 0 } layer)
            shade.Order = SSSceneManager.DEPTH_DISTANCE * layer.Level;
    }

    private IEnumerator Fade(float alpha)
    {
        var fader = Fader!;
        if (alpha > 0)
            fader.Node.IsOn = true;
        var way = alpha - fader.Alpha;
        while (MathF.Abs(way) > 0.05f && (alpha - fader.Alpha) * way > 0)
        {
            yield return null;
            fader.Alpha += MathF.Sign(way) * speed * Time.Delta;
        }
        fader.Alpha = alpha;
        if (alpha == 0)
            fader.Node.IsOn = false;
    }
}
