using System.Collections;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

/// <summary>
/// Keeps every screen, scene pop-up and the menu layer: loads them, stacks them, draws them in order and brings them in
/// and out one after the other.
/// </summary>
/// <remarks>
/// Game code navigates through <see cref="SceneManager"/>. Every request returns at once and waits its turn, so requests
/// may come faster than scenes can move. Opening, closing, depths, the loading overlay and destroying have files of
/// their own.
/// </remarks>
public partial class SSSceneManager : Component
{
    public delegate void OnScreenStartChangeDelegate(string sceneName);

    public delegate void OnSceneActivedDelegate(string sceneName);

    /// <summary>Scenes whose loading moves the progress bar.</summary>
    public static readonly HashSet<string> m_ProgressiveScenes = [nameof(Scenes.MergeSceneUI_1), nameof(Scenes.MergeSceneUI_3), nameof(Scenes.OnBoarding)];

    private static SSSceneManager? m_Instance;

    private readonly Stack<string> m_StackPopUp = new();
    private readonly Dictionary<string, Node> m_DictAllScene = [];
    private readonly Dictionary<string, Stack<string>> m_DictScreen = [];
    private Stack<string>? m_CurrentStackScreen;
    private Node m_Scenes = null!;
    private Node m_Shields = null!;
    private Node? m_Menu;
    private bool m_IsBusy;
    private string m_GlobalBgm = "";

    /// <summary>The one that runs, or null before the first scene made it.</summary>
    public static SSSceneManager? Instance => m_Instance.OrNull();

    /// <summary>Told the name of a screen that starts to open.</summary>
    public event OnScreenStartChangeDelegate? onScreenStartChange;

    /// <summary>Told the name of a scene that came to the front, newly or again.</summary>
    public event OnSceneActivedDelegate? onSceneFocus;

    public UIType m_UIType { get; set; } = UIType.uGUI;

    /// <summary>The screen that opens first.</summary>
    public string m_FirstSceneName { get; set; } = "";

    public string m_HomeSceneName { get; set; } = "";

    public int m_SceneDistance { get; set; } = 10;

    /// <summary>Hides the old screen before the new one shows instead of after it.</summary>
    public bool m_ClearOnLoad { get; set; }

    /// <summary>Loads every scene beside the others, whatever <see cref="m_NotAdditiveSceneList"/> says.</summary>
    public bool m_IsAllAdditive { get; set; } = true;

    /// <summary>Scenes that are loaded in place of all others and never kept.</summary>
    public List<string> m_NotAdditiveSceneList { get; set; } = [];

    /// <summary>Scenes that the stack neither hides nor destroys.</summary>
    public List<string> m_DontDestroySceneList { get; set; } = [];

    /// <summary>Number of open pop-ups.</summary>
    public int M_StackPopUp => m_StackPopUp.Count;

    public bool M_IsBusy => m_IsBusy;

    /// <summary>The open pop-ups, the front-most first.</summary>
    public IReadOnlyCollection<string> PopUps => m_StackPopUp;

    /// <summary>The screen in front, below all pop-ups.</summary>
    public string? TopScreen => m_CurrentStackScreen is { Count: > 0 } stack ? stack.Peek() : null;

    private string? Front => m_StackPopUp.TryPeek(out var popUp) ? popUp : TopScreen;

    public Node SceneRoot() => m_Scenes;

    public bool IsSceneActive(string name) => GetRoot(name) is { IsOn: true };

    /// <summary>The loaded scene's top node.</summary>
    public Node? GetRoot(string? name)
    {
        if (name == null || !m_DictAllScene.TryGetValue(name, out var root))
            return null;
        if (root.IsAlive())
            return root;
        Forget(root);
        return null;
    }

    public SSController? GetController(string? name) => GetRoot(name)?.GetBelow<SSController>();

    public bool IsSceneInAnyStack(string name) => m_StackPopUp.Contains(name) || m_DictScreen.Values.Any(stack => stack.Contains(name));

    public virtual void Quit() => LogV2.Log("Quit: Please override this");

    protected virtual void PlayBGM(string bgmName) { }

    protected virtual void StopBGM() { }

    protected virtual void OnSceneLoad(Node root) { }

    protected virtual void OnSceneUnload(Node root) { }

    protected virtual void OnAnimationFinish(string sceneName) { }

    /// <summary>Everything is ready for the first screen.</summary>
    protected virtual void OnFirstSceneLoad()
    {
        if (m_FirstSceneName.Length > 0)
            Screen(m_FirstSceneName);
    }

    protected override void Created()
    {
        m_Instance = this;
        SSApplication.Reset();
        SSApplication.sceneManager = this;
        m_Scenes = new Node("Scenes", Node);
        m_Shields = new Node("Shields", Node);
        Node.KeepAcrossScenes();
        Localization.Changed += FollowLanguage;
        CreateLoadingsThenLoadFirstScene();
    }

    protected override void Destroyed() => Localization.Changed -= FollowLanguage;

    protected override void Enabled() => Stage.Pointers.Keyboard.Add(TakeKey);

    protected override void Disabled() => Stage.Pointers.Keyboard.Remove(TakeKey);

    /// <summary>Runs the work once no other is under way. It must call <see cref="Release"/> when it is over.</summary>
    private void WhenFree(Action work) => Run(IEWaitForNotBusy(work));

    private IEnumerator IEWaitForNotBusy(Action work)
    {
        do
            yield return Wait.EndOfFrame;
        while (m_IsBusy);
        m_IsBusy = true;
        work();
    }

    private void Release() => m_IsBusy = false;

    private bool TakeKey(Stage.Platform.KeyEvent happened)
    {
        if (happened.Key != Stage.Platform.Key.Escape || happened.Phase != Stage.Platform.KeyPhase.Down)
            return false;
        SceneManager.Instance.PressBack();
        return true;
    }

    /// <summary>The back key, with nothing over the screen in front.</summary>
    internal void PressBack() => PressBack(TopScreen);

    private void PressBack(string? name)
    {
        if (GetController(name) is { } controller)
            controller.OnKeyBack();
        else
            Close(false, null);
    }
}
