using Stage.Nodes;

namespace Game.App;

/// <summary>Gives the loading overlay one of its two looks.</summary>
public sealed class LoadingSceneState : Component
{
    /// <summary>The sign that something loads.</summary>
    public Node? circleLoading { get; set; }

    public Node? blurBG { get; set; }

    /// <summary>Holds touches off and shows nothing.</summary>
    public Node? lockBG { get; set; }

    public void ShowLockScene()
    {
        SceneManager.Instance.blockBackBtn = true;
        Set(isLock: true);
    }

    public void ShowLoadingScene() => Set(isLock: false);

    private void Set(bool isLock)
    {
        circleLoading?.IsOn = !isLock;
        blurBG?.IsOn = !isLock;
        lockBG?.IsOn = isLock;
    }
}
