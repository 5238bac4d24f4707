using Stage.Frame;
using Stage.Nodes;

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

        var index = TakeFromStack(name);
        CmClose(name, immediate, false, () =>
        {
            CloseGap(index);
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
            CloseGap(TakeFromStack(name));
    }

    /// <summary>Takes a pop-up out of the stack, and answers how many lay below it.</summary>
    private int TakeFromStack(string name)
    {
        var above = new Stack<string>();
        while (m_StackPopUp.Peek() != name)
            above.Push(m_StackPopUp.Pop());
        m_StackPopUp.Pop();
        var below = m_StackPopUp.Count;
        while (above.TryPop(out var other))
            m_StackPopUp.Push(other);
        return below;
    }

    /// <summary>The pop-ups above a closed one move down a level with their shields, so that the next one opens over them.</summary>
    private void CloseGap(int index)
    {
        for (var i = index; i < m_StackPopUp.Count && i + 1 < m_ListShield.Count; i++)
            m_ListShield[i].IsOn = m_ListShield[i + 1].IsOn;
        ShieldOff();
        var level = m_StackPopUp.Count;
        foreach (var name in m_StackPopUp)
        {
            if (level > index && GetRoot(name) is { } root)
                Arrange(root, GetController(name), level, level);
            level--;
        }
    }
}
