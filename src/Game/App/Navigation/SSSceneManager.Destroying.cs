using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

// Unloads scenes.
public partial class SSSceneManager
{
    /// <summary>Unloads one scene, unless it is one that always stays.</summary>
    public void DestroyScene(string name)
    {
        if (m_DontDestroySceneList.Contains(name) || GetRoot(name) is not { } root)
            return;
        Fault.Guard(this, () => OnSceneUnload(root));
        Forget(root);
        root.Destroy();
    }

    /// <summary>Unloads a scene with all that was opened above it on its stack. What is in use stays.</summary>
    public void DestroyScenesFrom(string name)
    {
        if (GetRoot(name) == null)
        {
            LogV2.LogWarning("No exist scene to destroy: " + name);
            return;
        }
        if (m_StackPopUp.Contains(name))
        {
            LogV2.LogWarning("This pop up is active now: " + name);
            return;
        }
        if (m_DictScreen.Values.FirstOrDefault(stack => stack.Contains(name)) is { } holder)
        {
            if (holder == m_CurrentStackScreen)
            {
                LogV2.LogWarning("Can't destroy this scene. It's in an active stack: " + name);
                return;
            }
            string top;
            do
                DestroyScene(top = holder.Pop());
            while (top != name);
        }
        DestroyScene(name);
    }

    /// <summary>Unloads all that is not in use, except the scenes named.</summary>
    public void DestroyInactiveScenes(params string[] exceptList)
    {
        foreach (var stack in m_DictScreen.Values)
        {
            if (stack.Count > 0 && stack != m_CurrentStackScreen && !exceptList.Contains(stack.Last()))
                DestroyScenesFrom(stack.Last());
        }
        foreach (var name in m_DictAllScene.Keys.Except(exceptList).ToArray())
        {
            if (GetRoot(name) != null)
                DestroyScenesFrom(name);
        }
    }

    /// <summary>Leaves only the top screen on the current stack; the others stay loaded.</summary>
    public void DestroyCurrentStackWithoutDestroyScene()
    {
        if (TopScreen is not { } top)
            return;
        m_CurrentStackScreen!.Clear();
        m_CurrentStackScreen.Push(top);
    }

    /// <summary>Scenes that are open hear of it; those kept for next time are loaded anew then.</summary>
    private void FollowLanguage()
    {
        foreach (var name in m_DictAllScene.Keys.ToArray())
        {
            if (GetRoot(name) is not { } root)
                continue;
            if (root.IsOn || IsSceneInAnyStack(name))
                Fault.Guard(root, () => GetController(name)?.OnLanguageChanged());
            else if (root != m_Menu)
                DestroyScene(name);
        }
    }

    private void Forget(Node root)
    {
        m_DictAllScene.Remove(root.Name);
        SSApplication.OnUnloaded(root);
    }
}
