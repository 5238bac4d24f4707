using System.Collections;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

// Brings in pop-ups, and the menu layer between them and the screens.
public partial class SSSceneManager
{
    private const float MenuDepth = 0.8f;

    /// <summary>The places in depth of the open pop-ups.</summary>
    private readonly Dictionary<string, Layer> popUpLayers = [];

    /// <summary>Opens a pop-up above everything. One that is open already opens anew with the new data once it was closed.</summary>
    public virtual void PopUp(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        PopUp(sceneName, data, onActive, onDeactive, hasShield: true);

    public virtual void PopUpNoShield(string sceneName, object? data = null, SSCallBackDelegate? onActive = null, SSCallBackDelegate? onDeactive = null) =>
        PopUp(sceneName, data, onActive, onDeactive, hasShield: false);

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

    private void PopUp(string sceneName, object? data, SSCallBackDelegate? onActive, SSCallBackDelegate? onDeactive, bool hasShield)
    {
        var layer = new Layer
        {
            Name = sceneName,
            HasShield = hasShield,
            Place = level =>
            {
                if (GetRoot(sceneName) is { } root)
                    Arrange(root, GetController(sceneName), level, level);
            },
            PressBack = () => PressBack(sceneName),
            Close = () => SceneManager.Instance.ClosePopupWithName(sceneName),
        };
        SceneManager.Instance.Add(layer);
        Run(IEPopUp(new Opening(sceneName, data) { Layer = layer, OnActive = onActive, OnDeactive = onDeactive }));
    }

    private IEnumerator IEPopUp(Opening asked)
    {
        // While it waits for the same pop-up to leave, it must not keep others waiting: a close has to come first.
        do
            yield return Wait.EndOfFrame;
        while (m_IsBusy || IsSceneActive(asked.Name));
        m_IsBusy = true;
        OpenPopUp(asked);
    }

    private void OpenPopUp(Opening asked)
    {
        var name = asked.Name;
        if (m_StackPopUp.Contains(name))
        {
            LogV2.LogError("This popup was added to stack!");
            LogV2.LogError("Can't open popup: " + name);
            SceneManager.Instance.Remove(asked.Layer);
            Release();
            return;
        }

        var ct = GetController(Front);
        var layer = asked.Layer!;
        m_StackPopUp.Push(name);
        popUpLayers[name] = layer;
        layer.IsShown = true;
        SceneManager.Instance.Arrange();
        CmOpen(asked with
        {
            Bgm = ct?.CurrentBgm,
            OnAnimEnded = () => ct.OrNull()?.OnFocus(false),
            OnFailed = () => RemovePopUp(name),
            IsWanted = () => popUpLayers.GetValueOrDefault(name) == layer,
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
}
