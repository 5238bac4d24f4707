using Game.App;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Leads a song that is played to try a theme.</summary>
public partial class TrialThemesCtrl : Component
{
    public void ActiveTrialTheme() => Node.IsOn = true;

    public void ReturnSongList() => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
}
