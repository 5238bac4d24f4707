using System.Collections;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

// Moves one view out and another in. A new selection may cut a running transition short at any point.
public partial class SVManager
{
    private readonly List<Routine> lstTransition = [];
    private Routine? transitionCorotine;
    private SVView? _current;
    private SVView? cacheViewFrom;
    private SVView? cacheViewTo;
    private bool isHidding;
    private bool isShowing;

    /// <summary>The fader's speed in alpha a second.</summary>
    public float speed { get; set; } = 1;

    /// <summary>Ends the running transition where it stands: what was on its way, in or out, is out of sight at once.</summary>
    public void StopCurrentTransition() => CutShort(null);

    private void CutShort(SVView? wanted)
    {
        isBusy = isHidding = isShowing = false;
        transitionCorotine?.Stop();
        foreach (var routine in lstTransition)
            routine.Stop();
        lstTransition.Clear();
        var (from, to) = (cacheViewFrom, cacheViewTo);
        cacheViewFrom = cacheViewTo = null;
        if (from.IsAlive())
            Drop(from, from == wanted);
        if (to.IsAlive())
            Drop(to, to == wanted);
    }

    private IEnumerator DoTransition(SVView? from, SVView? to)
    {
        isBusy = true;
        (cacheViewFrom, cacheViewTo) = (from, to);
        _current = to;
        if (Fader != null)
            lstTransition.Add(Run(Fade(to is { ignoreFade: false } ? 1 : 0)));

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
        while (isShowing || isHidding)
            yield return null;

        isBusy = false;
        cacheViewFrom = cacheViewTo = null;
    }

    private IEnumerator Show(SVView view, SVPosition motion)
    {
        isShowing = true;
        if (view.ViewState == SVState.Idle)
        {
            view.SaveRect();
            Fault.Guard(view, view.Init);
            view.ViewState = SVState.Init;
        }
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

    private IEnumerator Hide(SVView view, SVPosition motion)
    {
        isHidding = true;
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
        isHidding = false;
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
