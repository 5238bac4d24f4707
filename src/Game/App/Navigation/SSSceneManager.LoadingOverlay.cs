using System.Collections;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;
using Game.Ui.Menu;

namespace Game.App;

// The overlay that shows while the player has to wait.
public partial class SSSceneManager
{
    private readonly List<Routine> timeOuts = [];
    private Node? m_LoadingTop;
    private int m_LoadingCount;
    private bool loandingShield;

    /// <summary>The scene that holds the overlay; empty for none.</summary>
    public string m_LoadingSceneName { get; set; } = "";

    public bool GetIsLoadingShield() => loandingShield;

    /// <summary>Shows the overlay. Each call needs a <see cref="HideLoading"/> of its own, unless the time runs out first.</summary>
    /// <param name="timeOut">Seconds of game time after which the overlay hides by itself and calls back; 0 for never.</param>
    /// <param name="isLockScene">Only holds off touches, without a sign that something loads.</param>
    public void ShowLoading(float alpha = 0.5f, float timeOut = 0, NoParamCallback? callBack = null, bool isLockScene = false)
    {
        if (!m_LoadingTop.IsAlive())
            return;
        loandingShield = true;
        m_ShieldTop ??= MakeShield(SHIELD_TOP_INDEX - 1);
        m_ShieldTop.GetBelow<Image>()!.Colour = m_DefaultShieldColor.WithAlpha(isLockScene ? 0 : alpha);
        m_ShieldTop.IsOn = true;
        if (m_LoadingTop.GetBelow<LoadingSceneState>() is { } look)
        {
            if (isLockScene)
                look.ShowLockScene();
            else
                look.ShowLoadingScene();
        }
        m_LoadingTop.IsOn = true;
        m_LoadingCount++;
        if (timeOut > 0)
            timeOuts.Add(Run(IEHideLoading(timeOut, callBack)));
    }

    /// <summary>Hides the overlay when every call that showed it has ended, or at once when forced.</summary>
    public void HideLoading(bool isForceHide = false)
    {
        SceneManager.Instance.blockBackBtn = false;
        loandingShield = false;
        if (m_LoadingTop is not { IsDestroyed: false, IsOn: true })
            return;
        if (--m_LoadingCount <= 0 || isForceHide)
        {
            m_LoadingCount = 0;
            m_ShieldTop!.IsOn = false;
            m_LoadingTop.IsOn = false;
        }
        foreach (var running in timeOuts)
            running.Stop();
        timeOuts.Clear();
    }

    private IEnumerator IEHideLoading(float timeOut, NoParamCallback? callBack)
    {
        yield return Wait.Seconds(timeOut);
        HideLoading();
        callBack?.Invoke();
    }

    private void CreateLoadingsThenLoadFirstScene()
    {
        if (m_LoadingSceneName.Length == 0 || m_LoadingTop.IsAlive())
        {
            OnFirstSceneLoad();
            return;
        }
        SSApplication.LoadLevel(m_LoadingSceneName, true, root =>
        {
            CreateLoadingTop(root);
            OnFirstSceneLoad();
        }, OnFirstSceneLoad);
    }

    private void CreateLoadingTop(Node root)
    {
        m_LoadingTop = root;
        root.Name += "Top";
        Arrange(root, root.GetBelow<SSController>(), SHIELD_TOP_INDEX, SHIELD_TOP_INDEX, forced: true);
        root.SetParent(Node);
        root.IsOn = false;
    }
}
