using System.Collections;
using Stage.Frame;

namespace Game.App;

// Brings screens in, and returns to those that were left.
public partial class SSSceneManager
{
    private const float CoverSeconds = 0.1f;
    private const float UncoverSeconds = 0.2f;

    /// <summary>Opens a screen in place of the one in front, or returns to it where it is the root of the current stack.</summary>
    public virtual void Screen(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null)
    {
        LogV2.Log("Screen: " + sceneName);
        WhenFree(() => OpenScreen(sceneName, data, onActive, onDeactive));
    }

    /// <summary>Opens a screen above the one in front, on the same stack.</summary>
    public virtual void AddScreen(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        WhenFree(() => OpenScreenAdd(sceneName, data, onActive, onDeactive));

    /// <summary>Closes everything of the current stack and opens its root anew.</summary>
    public virtual void Reset(object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) => WhenFree(() =>
    {
        CloseAllPopUp();
        var root = "";
        while (m_CurrentStackScreen is { Count: > 0 } stack)
            DestroyScene(root = stack.Pop());
        m_CurrentStackScreen = null;
        if (root.Length > 0)
            OpenScreen(root, data, onActive, onDeactive);
        else
            Release();
    });

    public virtual void GoHome()
    {
        if (m_HomeSceneName.Length > 0 && TopScreen != m_HomeSceneName)
            Screen(m_HomeSceneName);
        else
            Quit();
    }

    /// <summary>Returns to the root of the current stack.</summary>
    public void BackToScreen() => WhenFree(IEBackScreen);

    /// <summary>Loads a scene and keeps it out of sight.</summary>
    public void PreLoadScene(string sceneName)
    {
        if (GetRoot(sceneName) == null)
            SSApplication.LoadLevel(sceneName, true, root => Take(root).IsOn = false);
    }

    private void OpenScreen(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive)
    {
        if (!CanOpenScreen(sceneName))
        {
            SmoothSwichScene.Show(false, UncoverSeconds);
            return;
        }

        if (TopScreen == null)
            ChangeScreen(sceneName, data, onActive, onDeactive);
        else
            Run(IECover(() => ChangeScreen(sceneName, data, onActive, onDeactive)));
    }

    /// <summary>The old screen is out of sight before the new one comes, so that no text shows through another.</summary>
    private IEnumerator IECover(Action change)
    {
        ShowEmptyShield();
        SmoothSwichScene.Show(true, CoverSeconds);
        yield return Pause(CoverSeconds);
        HideEmptyShield();
        change();
    }

    private void ChangeScreen(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive)
    {
        var previous = m_CurrentStackScreen;
        var top = StackScreen(sceneName);
        Fault.Guard(this, () => onScreenStartChange?.Invoke(sceneName));
        if (m_ClearOnLoad)
            HideAll(previous);

        // What the replaced scenes still hold goes with them; the tops of the loaded ones live on below our own node.
        SSApplication.LoadLevel(nameof(Scenes.SSEmpty), false, _ =>
        {
            if (top == sceneName)
            {
                CmOpen(new Opening(sceneName, data)
                {
                    Immediate = true,
                    OnActive = onActive,
                    OnDeactive = onDeactive,
                    OnAnimEnded = () => HidePrevious(previous),
                    OnFailed = () => ReturnTo(previous, sceneName),
                });
                return;
            }
            HidePrevious(previous);
            Activate(top);
            Refocus(top);
            Release();
        }, () =>
        {
            ReturnTo(previous, sceneName);
            Release();
        });
    }

    private bool CanOpenScreen(string sceneName)
    {
        if (m_CurrentStackScreen is { Count: > 0 } current && current.Last() == sceneName)
        {
            if (current.Count > 1)
                IEBackScreen();
            else
                Release();
            return false;
        }
        if (m_DictScreen.Any(entry => entry.Key != sceneName && entry.Value.Contains(sceneName)))
        {
            LogV2.LogWarning("This screen was added to stack!");
            Release();
            return false;
        }
        return true;
    }

    /// <summary>Takes the stack of that root screen into use and answers its top.</summary>
    private string StackScreen(string sceneName)
    {
        if (!m_DictScreen.TryGetValue(sceneName, out var stack))
            m_DictScreen.Add(sceneName, stack = new Stack<string>());
        if (stack.Count == 0)
            stack.Push(sceneName);
        m_CurrentStackScreen = stack;
        return stack.Peek();
    }

    private void HidePrevious(Stack<string>? previous)
    {
        if (!m_ClearOnLoad)
            HideAll(previous);
        SmoothSwichScene.Show(false, UncoverSeconds);
    }

    /// <summary>The new screen does not come: what was in front takes its place again.</summary>
    private void ReturnTo(Stack<string>? previous, string sceneName)
    {
        SmoothSwichScene.Show(false, UncoverSeconds);
        m_DictScreen.Remove(sceneName);
        m_CurrentStackScreen = previous;
        if (TopScreen is { } top && m_ClearOnLoad)
        {
            Activate(top);
            Refocus(top);
        }
    }

    private void OpenScreenAdd(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive)
    {
        if (m_DictScreen.Values.Any(stack => stack.Contains(sceneName)))
        {
            LogV2.LogWarning("This screen was added to stack!");
            Release();
            return;
        }
        if (m_CurrentStackScreen is not { Count: > 0 } current)
        {
            LogV2.LogWarning("Main screen is not exist, can't add this screen above!");
            Release();
            return;
        }

        var below = current.Peek();
        CmOpen(new Opening(sceneName, data)
        {
            Level = -(current.Count + 2),
            Depth = current.Count / 10f + 0.3f,
            Bgm = GetController(below)?.CurrentBgm,
            OnActive = onActive,
            OnDeactive = onDeactive,
            OnLoaded = _ =>
            {
                Fault.Guard(below, () => GetController(below)?.OnFocus(false));
                Run(IEPlayAnimation(below, AnimType.HIDE_BACK, () => Deactivate(below)));
            },
            OnAnimEnded = () =>
            {
                if (GetController(sceneName) is { } controller)
                    controller.IsCache = true;
                current.Push(sceneName);
            },
        });
    }
}
