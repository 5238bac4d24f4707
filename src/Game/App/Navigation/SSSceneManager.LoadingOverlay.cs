using System.Collections;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.App;

// The overlay that shows while the player has to wait.
public partial class SSSceneManager
{
    private readonly List<LoadingWait> waits = [];
    private Node? m_LoadingTop;

    /// <summary>One call that makes the player wait.</summary>
    private sealed class LoadingWait
    {
        public Routine? TimeOut { get; set; }
    }

    /// <summary>The scene that holds the overlay; empty for none.</summary>
    public string m_LoadingSceneName { get; set; } = "";

    public bool GetIsLoadingShield() => waits.Count > 0;

    /// <summary>Shows the overlay. Each call needs a <see cref="HideLoading"/> of its own, unless the time runs out first.</summary>
    /// <param name="timeOut">Seconds of game time after which the overlay hides by itself and calls back; 0 for never.</param>
    /// <param name="isLockScene">Only holds off touches, without a sign that something loads.</param>
    public void ShowLoading(float alpha = 0.5f, float timeOut = 0, NoParamCallback? callBack = null, bool isLockScene = false)
    {
        if (!m_LoadingTop.IsAlive())
            return;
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
        var wait = new LoadingWait();
        waits.Add(wait);
        if (timeOut > 0)
            wait.TimeOut = Run(IEHideLoading(wait, timeOut, callBack));
    }

    /// <summary>Ends the oldest call that showed the overlay. With the last one, or when forced, it hides.</summary>
    public void HideLoading(bool isForceHide = false)
    {
        if (isForceHide)
        {
            while (waits.Count > 0)
                End(waits[0]);
        }
        else if (waits.Count > 0)
        {
            End(waits[0]);
        }
        else
        {
            SceneManager.Instance.blockBackBtn = false;
        }
    }

    private void End(LoadingWait wait)
    {
        if (!waits.Remove(wait))
            return;
        wait.TimeOut?.Stop();
        if (waits.Count > 0)
            return;
        SceneManager.Instance.blockBackBtn = false;
        m_ShieldTop!.IsOn = false;
        if (m_LoadingTop.IsAlive())
            m_LoadingTop.IsOn = false;
    }

    private IEnumerator IEHideLoading(LoadingWait wait, float timeOut, NoParamCallback? callBack)
    {
        yield return Wait.Seconds(timeOut);
        wait.TimeOut = null;
        End(wait);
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
