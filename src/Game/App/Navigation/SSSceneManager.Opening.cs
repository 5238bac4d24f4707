using System.Collections;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

// Brings screens, pop-ups and the menu layer in.
public partial class SSSceneManager
{
    private const float MenuDepth = 0.8f;

    /// <summary>What a scene is opened with, and where.</summary>
    private sealed record Opening(string Name, object? Data)
    {
        public float Level { get; init; }

        public float Depth { get; init; }

        public bool Immediate { get; init; }

        public string? Bgm { get; init; }

        public SSCallBackDelegate? OnActive { get; init; }

        public SSCallBackDelegate? OnDeactive { get; init; }

        public Action<Node>? OnLoaded { get; init; }

        public Action? OnAnimEnded { get; init; }

        /// <summary>False once the scene was closed while it was still on its way.</summary>
        public Func<bool>? IsWanted { get; init; }

        /// <summary>The menu layer opens beside whatever else is under way, so its end frees nobody.</summary>
        public bool IsQueued { get; init; } = true;

        /// <summary>Takes back what was done for a scene that does not come.</summary>
        public Action? OnFailed { get; init; }
    }

    /// <summary>Opens a screen in place of the one in front, or returns to it where it is the root of the current stack.</summary>
    public virtual void Screen(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null)
    {
        LogV2.Log("Screen: " + sceneName);
        WhenFree(() => OpenScreen(sceneName, data, onActive, onDeactive));
    }

    /// <summary>Opens a screen above the one in front, on the same stack.</summary>
    public virtual void AddScreen(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        WhenFree(() => OpenScreenAdd(sceneName, data, onActive, onDeactive));

    /// <summary>Opens a pop-up above everything. One that is open already opens anew with the new data once it was closed.</summary>
    public virtual void PopUp(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        Run(IEPopUp(sceneName, data, onActive, onDeactive, noShield: false));

    public virtual void PopUpNoShield(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        Run(IEPopUp(sceneName, data, onActive, onDeactive, noShield: true));

    /// <summary>Opens the menu layer, which lies over the screens and below the pop-ups.</summary>
    public virtual void LoadMenu(string sceneName, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        Run(IEOpenMenu(sceneName, null, onActive, onDeactive));

    /// <summary>As <see cref="LoadMenu"/>, and hands the data over.</summary>
    public virtual void LoadMenu2(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        Run(IEOpenMenu(sceneName, data, onActive, onDeactive));

    public void ShowMenu()
    {
        if (m_Menu.IsAlive())
            m_Menu.IsOn = true;
    }

    public void HideMenu()
    {
        if (m_Menu.IsAlive())
            m_Menu.IsOn = false;
    }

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
            return;

        var previous = m_CurrentStackScreen;
        var top = StackScreen(sceneName);
        Guard(this, () => onScreenStartChange?.Invoke(sceneName));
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
    }

    /// <summary>The new screen does not come: what was in front takes its place again.</summary>
    private void ReturnTo(Stack<string>? previous, string sceneName)
    {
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
                Guard(below, () => GetController(below)?.OnFocus(false));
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

    private IEnumerator IEPopUp(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive, bool noShield)
    {
        // While it waits for the same pop-up to leave, it must not keep others waiting: a close has to come first.
        do
            yield return Wait.EndOfFrame;
        while (m_IsBusy || IsSceneActive(sceneName));
        m_IsBusy = true;
        OpenPopUp(sceneName, data, onActive, onDeactive, noShield);
    }

    private void OpenPopUp(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive, bool noShield)
    {
        if (m_StackPopUp.Contains(sceneName))
        {
            LogV2.LogError("This popup was added to stack!");
            LogV2.LogError("Can't open popup: " + sceneName);
            Release();
            return;
        }

        var open = m_StackPopUp.Count;
        var ct = GetController(Front);
        ShieldOn(ct != null ? open : 0, m_DefaultShieldColor);
        if (noShield)
            ShieldOff();
        m_StackPopUp.Push(sceneName);
        CmOpen(new Opening(sceneName, data)
        {
            Level = open + 1,
            Depth = open + 1,
            Bgm = ct?.CurrentBgm,
            OnActive = onActive,
            OnDeactive = onDeactive,
            OnAnimEnded = () => ct.OrNull()?.OnFocus(false),
            OnFailed = () => RemovePopUp(sceneName),
            IsWanted = () => m_StackPopUp.Contains(sceneName),
        });
    }

    private IEnumerator IEOpenMenu(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive)
    {
        yield return Wait.EndOfFrame;
        CmOpen(new Opening(sceneName, data)
        {
            Level = -1,
            Depth = MenuDepth,
            Immediate = true,
            IsQueued = false,
            Bgm = "",
            OnActive = onActive,
            OnDeactive = onDeactive,
            OnLoaded = root => m_Menu = root,
        });
    }

    /// <summary>The way in for every scene: load or wake it, place it, hand it its data, play it in, give it the front.</summary>
    private void CmOpen(Opening opening)
    {
        ShowEmptyShield();
        if (GetRoot(opening.Name) != null)
        {
            Activate(opening.Name, opening);
            SetUp(opening);
            return;
        }

        var isAdditive = m_IsAllAdditive || !m_NotAdditiveSceneList.Contains(opening.Name);
        SSApplication.LoadLevel(opening.Name, isAdditive, root =>
        {
            BringAnimationToVeryFar(root);
            Take(root);
            Activate(opening.Name, opening);
            Guard(this, () => OnSceneLoad(root));
            SetUp(opening);
        }, () =>
        {
            LogV2.LogError("Can't open scene: " + opening.Name);
            Guard(this, () => opening.OnFailed?.Invoke());
            End(opening);
            SceneManager.Instance.SceneFailed(opening.Name);
        });
    }

    private void SetUp(Opening opening)
    {
        if (opening.IsWanted?.Invoke() == false)
        {
            Deactivate(opening.Name);
            End(opening);
            return;
        }

        var root = GetRoot(opening.Name)!;
        var controller = GetController(opening.Name);
        Guard(this, () => opening.OnLoaded?.Invoke(root));
        Arrange(root, controller, opening.Level, opening.Depth);
        Guard(controller, () => controller?.OnSet(opening.Data));
        Run(IEPlayAnimation(opening.Name, opening.Immediate ? AnimType.NO_ANIM : AnimType.SHOW, () =>
        {
            // It may have been closed or destroyed on its way in.
            if (IsSceneActive(opening.Name) && opening.IsWanted?.Invoke() != false)
            {
                Guard(controller, () => controller?.OnFocus(true));
                Guard(controller, () => controller?.OnShow());
                Guard(this, () => onSceneFocus?.Invoke(opening.Name));
                PlayOnOpen(controller, opening.Bgm);
                Guard(this, () => opening.OnAnimEnded?.Invoke());
            }
            End(opening);
        }));
    }

    private void End(Opening opening)
    {
        HideEmptyShield();
        if (opening.IsQueued)
            Release();
    }

    private Node Take(Node root)
    {
        m_DictAllScene[root.Name] = root;
        root.SetParent(m_Scenes);
        return root;
    }

    private void Activate(string name, Opening? opening = null)
    {
        if (GetRoot(name) is not { } root)
            return;
        if (GetController(name) is { } controller)
        {
            if (opening != null)
                (controller.OnActive, controller.OnDeactive) = (opening.OnActive, opening.OnDeactive);
            var onActive = controller.OnActive;
            controller.OnActive = null;
            Guard(controller, () => onActive?.Invoke(controller));
        }
        root.IsOn = true;
    }

    private void Refocus(string? name)
    {
        if (name == null)
            return;
        var controller = GetController(name);
        Guard(controller, () => controller?.OnFocus(true));
        Guard(this, () => onSceneFocus?.Invoke(name));
        PlayOnReturn(controller);
    }

    private void PlayOnOpen(SSController? controller, string? bgm)
    {
        if (m_GlobalBgm.Length > 0)
            PlayBGM(m_GlobalBgm);
        else if (controller == null)
            return;
        else if (controller.BgmType == Bgm.NONE)
            StopBGM();
        else if (controller.BgmType == Bgm.CUSTOM)
        {
            StopBGM();
            controller.CurrentBgm = controller.BgmName;
        }
        else
        {
            controller.CurrentBgm = controller.BgmType == Bgm.SAME ? bgm : controller.BgmName;
            if (!string.IsNullOrEmpty(controller.CurrentBgm))
                PlayBGM(controller.CurrentBgm);
        }
    }

    private void PlayOnReturn(SSController? controller)
    {
        if (m_GlobalBgm.Length > 0 || controller == null)
            return;
        if (controller.BgmType == Bgm.NONE)
            StopBGM();
        else if (!string.IsNullOrEmpty(controller.CurrentBgm))
            PlayBGM(controller.CurrentBgm);
    }

    /// <summary>Music that plays whatever the scenes ask for.</summary>
    public void SetGlobalBgm(string name) => m_GlobalBgm = name;

    public void ClearGlobalBgm() => m_GlobalBgm = "";
}
