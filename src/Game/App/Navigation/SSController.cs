using Stage.Nodes;
using Stage.World;

namespace Game.App;

/// <summary>
/// Leads a scene: gets the data it was opened with and hears when it comes, goes and gains the front.
/// Every scene opened through the scene stack has one; <see cref="SSRoot.Build{T}"/> makes it.
/// </summary>
public class SSController : Component
{
    /// <summary>Runs once, when the scene is next switched on.</summary>
    public SSCallBackDelegate? OnActive { get; set; }

    /// <summary>Runs once, when the scene is next switched off.</summary>
    public SSCallBackDelegate? OnDeactive { get; set; }

    public Bgm BgmType { get; set; } = Bgm.NONE;

    public string BgmName { get; set; } = "";

    /// <summary>Keeps the closed scene loaded, so that it opens at once next time.</summary>
    public bool IsCache { get; set; } = true;

    /// <summary>Lets the stack sort this scene's cameras and canvases among those of the others.</summary>
    public bool shouldChangeCanvasOrder { get; set; } = true;

    /// <summary>The music in effect while this scene is in front.</summary>
    public string? CurrentBgm { get; set; }

    public bool IsStarted { get; private set; }

    /// <summary>Anything but zero stands the scene aside, by its level in the stack.</summary>
    public System.Numerics.Vector3 DefaultPosition { get; set; }

    /// <summary>A camera whose depth stays as given here, whatever the stack's order says.</summary>
    public (Camera2D cam, int depth)? OverrideCamDepth { get; set; }

    /// <summary>Runs in a scene that was opened by itself, without the scene stack.</summary>
    public virtual void OnStartWithoutSceneManager() { }

    /// <summary>At the first start, and each time the scene is switched on after that.</summary>
    public virtual void OnEnableFS() { }

    /// <summary>Gets what the scene was opened with. All its components are awake, none has started.</summary>
    public virtual void OnSet(object? data) { }

    public virtual void OnShow() { }

    public virtual void OnHide() { }

    /// <summary>The language has changed while the scene is open. Labels that were given a key have followed by themselves.</summary>
    public virtual void OnLanguageChanged() { }

    public virtual void OnFocus(bool isFocus) { }

    /// <summary>The back key, while this scene is in front.</summary>
    public virtual void OnKeyBack() => SceneManager.Instance.KeyBackCall();

    /// <summary>Closes this scene. A close button calls it.</summary>
    public virtual void OnClose() => SceneManager.Instance.CloseScene(Node.Name);

    /// <summary>Returns to the screen before this one.</summary>
    public virtual void OnBackScene()
    {
        var before = SceneManager.Instance.BeforeScene;
        object? data = before is Scenes.MergeSceneUI_1 or Scenes.MergeSceneUI_2 ? Config.MergeSceneType.SOCIAL : null;
        SceneManager.Instance.OpenScene(before, data);
    }

    protected override void Started()
    {
        if (!SSSceneManager.Instance.IsAlive())
            OnStartWithoutSceneManager();
        OnEnableFS();
        IsStarted = true;
    }

    protected override void Enabled()
    {
        if (IsStarted)
            OnEnableFS();
    }
}
