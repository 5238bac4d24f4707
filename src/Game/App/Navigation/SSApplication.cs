using Stage.Nodes;

namespace Game.App;

/// <summary>Loads scenes by name and tells the asker when the scene's top node is there, or that it will not come.</summary>
public static class SSApplication
{
    public delegate void OnLoadedDelegate(Node root);

    private static readonly Dictionary<string, Request> m_OnLoaded = [];

    private sealed record Request(OnLoadedDelegate? OnLoaded)
    {
        public Node? Root { get; set; }
    }

    /// <summary>Set before the first load; scenes with a progress bar need it.</summary>
    public static SSSceneManager? sceneManager { get; set; }

    /// <summary>From 0 to 1, of the scene that loads with a progress bar.</summary>
    public static float progressiveSceneLoadPercent { get; private set; }

    /// <summary>Told the name of the scene whenever <see cref="progressiveSceneLoadPercent"/> was set.</summary>
    public static event Action<string>? ProgressChanged;

    /// <summary>Asks for a scene. Exactly one of the two callbacks answers, on a later frame or at once.</summary>
    public static void LoadLevel(string sceneName, bool isAdditive, OnLoadedDelegate? onLoaded, Action? onFailed = null)
    {
        if (m_OnLoaded.ContainsKey(sceneName))
        {
            LogV2.LogWarning("Loaded this scene before. Please check again.");
            onFailed?.Invoke();
            return;
        }

        var request = new Request(onLoaded);
        m_OnLoaded.Add(sceneName, request);
        var load = SceneTree.Load(sceneName, replaceOthers: !isAdditive);
        load.Done += _ => Finish(request, sceneName, onFailed);
        if (sceneManager.IsAlive() && SSSceneManager.m_ProgressiveScenes.Contains(sceneName))
            sceneManager.Run(ShowProgress(load));
    }

    /// <summary>Called by the top node of a scene as it wakes; the asker hears of it once the whole scene is awake.</summary>
    public static void OnLoaded(Node root)
    {
        if (m_OnLoaded.TryGetValue(root.Name, out var request))
            request.Root = root;
    }

    /// <summary>Forgets the scene, so that it can be loaded again.</summary>
    public static void OnUnloaded(Node root)
    {
        if (m_OnLoaded.TryGetValue(root.Name, out var request) && request.Root == root)
            m_OnLoaded.Remove(root.Name);
    }

    internal static void Reset()
    {
        m_OnLoaded.Clear();
        sceneManager = null;
        progressiveSceneLoadPercent = 0;
    }

    private static void Finish(Request request, string sceneName, Action? onFailed)
    {
        if (!m_OnLoaded.TryGetValue(sceneName, out var known) || known != request)
            return;
        if (request.Root != null)
        {
            if (request.Root.IsDestroyed)
                m_OnLoaded.Remove(sceneName);
            request.OnLoaded?.Invoke(request.Root);
            return;
        }
        LogV2.LogError($"The scene {sceneName} did not open: nothing reported a top node of that name.");
        m_OnLoaded.Remove(sceneName);
        onFailed?.Invoke();
    }

    private static System.Collections.IEnumerator ShowProgress(SceneLoad load)
    {
        load.MayOpen = false;
        while (!load.IsDone)
        {
            Report(load.Name, load.Progress);
            load.MayOpen = load.Progress >= 0.9f;
            yield return null;
        }
        Report(load.Name, 1);
    }

    private static void Report(string sceneName, float progress)
    {
        progressiveSceneLoadPercent = progress;
        ProgressChanged?.Invoke(sceneName);
    }
}
