using System.Collections;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

// Brings in pop-ups, and the menu layer between them and the screens.
public partial class SSSceneManager
{
    private const float MenuDepth = 0.8f;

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
}
