using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// What the engine asks of the scene.
public partial class GamePlaySceneController : IGameScene
{
    /// <summary>The run's revive offers, from 0; -1 before the first loss.</summary>
    public int numContinue { get; set; } = -1;

    /// <summary>A free revive of the first game is under way.</summary>
    public bool isInSafetyNet { get; set; }

    public bool IsReviveTileShowing => bIsReviveTileShowing;

    public bool IsEndLessPopupShowing => uiEndLessModePopup is { IsDestroyed: false, Node.IsOn: true };

    /// <summary>The song is on the lanes, and waits for its first tap.</summary>
    public event Action? SongLaid;

    void IGameScene.HideBoosters()
    {
        if (SceneTree.Find<UIBoost>() is { } boosters) boosters.Node.IsOn = false;
        themeShop?.Hide();
    }

    void IGameScene.AskToQuit(Action leave, Action stay) => QuitQuestion.Open(leave, stay);
}
