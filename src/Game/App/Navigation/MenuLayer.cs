using Game.Config;

namespace Game.App;

/// <summary>The bars over the screens, as navigation knows them.</summary>
public abstract class MenuLayer : SSController
{
    /// <summary>What the layer opens once it is ready.</summary>
    public sealed class Data
    {
        public Scenes nextScene { get; init; }

        public object? data { get; init; }
    }

    public MainMenuState currentState { get; protected set; } = MainMenuState.None;

    public abstract void SetMenuState(MainMenuState nextState);

    public abstract void SetMenuBtn(MergeSceneType type);

    public abstract void SwitchTab(MergeSceneType type);

    public void SwitchTab(bool isSonglist) => SwitchTab(isSonglist ? MergeSceneType.SONGLIST : MergeSceneType.SOCIAL);
}
