using Stage.Frame;

namespace Game.App;

// Takes pop-ups and screens away again, and gives the front to what lay below.
public partial class SSSceneManager
{
    /// <summary>Closes the front pop-up or, with none open, the top screen if another one lies below it.</summary>
    public virtual void Close(bool immediate = false, NoParamCallback? callback = null) =>
        WhenFree(() => CloseAny(immediate, callback, Release));

    /// <summary>Closes one pop-up, wherever it lies; the others keep their order.</summary>
    public virtual void ClosePopupWithName(string name, bool immediate = false, NoParamCallback? callback = null) =>
        WhenFree(() => ClosePopUpName(name, immediate, callback, Release));

    /// <summary>Closes every pop-up at once.</summary>
    public void CloseAllPopupok() => CloseAllPopUp();

    /// <inheritdoc cref="CloseAllPopupok"/>
    public void CloseAllPopUp()
    {
        while (m_StackPopUp.Count > 0)
            ClosePopUp(true, null, null);
    }

    private void CloseAny(bool immediate, NoParamCallback? callback, Action? done)
    {
        if (m_StackPopUp.Count > 0)
            ClosePopUp(immediate, callback, done);
        else if (m_CurrentStackScreen is { Count: > 1 })
            CloseScreen(immediate, callback, done);
        else
            done?.Invoke();
    }

    private void ClosePopUp(bool immediate, NoParamCallback? callback, Action? done) =>
        ClosePopUpName(m_StackPopUp.Peek(), immediate, callback, done);

    private void ClosePopUpName(string name, bool immediate, NoParamCallback? callback, Action? done)
    {
        if (!m_StackPopUp.Contains(name))
        {
            done?.Invoke();
            return;
        }

        var layer = TakeFromStack(name);
        CmClose(name, immediate, false, () =>
        {
            SceneManager.Instance.Remove(layer);
            Refocus(Front);
            Fault.Guard(this, () => callback?.Invoke());
            done?.Invoke();
        });
    }

    private void CloseScreen(bool immediate, NoParamCallback? callback, Action? done)
    {
        var stack = m_CurrentStackScreen!;
        CmClose(stack.Pop(), immediate, false, () =>
        {
            Fault.Guard(this, () => callback?.Invoke());
            done?.Invoke();
        });
        if (stack.TryPeek(out var below))
        {
            Activate(below);
            Run(IEPlayAnimation(below, immediate ? AnimType.NO_ANIM : AnimType.SHOW_BACK, () => Refocus(below)));
        }
    }

    /// <summary>Closes all that lies above the root of the current stack. The flag is held when this is called.</summary>
    private void IEBackScreen()
    {
        CloseAllPopUp();
        if (m_CurrentStackScreen is { Count: 2 })
        {
            CloseScreen(false, null, Release);
            return;
        }
        while (m_CurrentStackScreen is { Count: > 1 })
            CloseScreen(true, null, null);
        Release();
    }

    /// <summary>Hides a whole stack of screens with all pop-ups; its scenes stay loaded if they are worth keeping.</summary>
    private void HideAll(Stack<string>? stack)
    {
        CloseAllPopUp();
        if (stack is not { Count: > 0 })
            return;
        var root = stack.Last();
        var isToGo = !IsKept(root);
        CmClose(stack.Peek(), true, true, null);
        if (isToGo)
        {
            DestroyScenesFrom(root);
            stack.Clear();
        }
    }

    /// <summary>The way out for every scene.</summary>
    private void CmClose(string name, bool immediate, bool forceDontDestroy, Action? onAnimEnded)
    {
        if (GetRoot(name) == null)
        {
            onAnimEnded?.Invoke();
            return;
        }

        ShowEmptyShield();
        var controller = GetController(name);
        Fault.Guard(controller, () => controller?.OnFocus(false));
        Fault.Guard(controller, () => controller?.OnHide());
        Run(IEPlayAnimation(name, immediate ? AnimType.NO_ANIM : AnimType.HIDE, () =>
        {
            Deactivate(name);
            if (!forceDontDestroy && !IsKept(name))
                DestroyScene(name);
            HideEmptyShield();
            onAnimEnded?.Invoke();
        }));
    }

    /// <summary>Whether a closed scene stays loaded.</summary>
    private bool IsKept(string name) =>
        (m_IsAllAdditive || !m_NotAdditiveSceneList.Contains(name)) && GetController(name) is not { IsCache: false };

    private void Deactivate(string name)
    {
        if (m_DontDestroySceneList.Contains(name) || GetRoot(name) is not { } root)
            return;
        if (GetController(name) is { } controller)
        {
            var onDeactive = controller.OnDeactive;
            controller.OnDeactive = null;
            Fault.Guard(controller, () => onDeactive?.Invoke(controller));
        }
        root.IsOn = false;
    }

    /// <summary>The pop-up's scene never came.</summary>
    private void RemovePopUp(string name)
    {
        if (m_StackPopUp.Contains(name))
            SceneManager.Instance.Remove(TakeFromStack(name));
    }

    /// <summary>Takes a pop-up out of the stack. It keeps its place in depth until it is out of sight.</summary>
    private Layer? TakeFromStack(string name)
    {
        var others = m_StackPopUp.Where(other => other != name).Reverse().ToArray();
        m_StackPopUp.Clear();
        foreach (var other in others)
            m_StackPopUp.Push(other);
        if (popUpLayers.Remove(name, out var layer))
            layer.IsLeaving = true;
        return layer;
    }
}
