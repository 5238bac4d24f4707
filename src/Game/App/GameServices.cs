using Game.Charts.OwnMusic;
using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.App;

/// <summary>Starts at once what every screen relies on, from what ships: for tests and tools that want the game without its start-up.</summary>
public static class GameServices
{
    public static void Start()
    {
        GameStart.Prepare();
        MessageBus.Instance.Initialize();
        ShippedConfiguration.Install();
        PlayerDataService.Instance.Init();
        PlayerDataService.Instance.BuildCacheCategoryPosition();
        LogActionService.Instance.Init();
        Features.Start();
        GlobalService.Instance.Initial();
        if (LocalSong.IsActiveLocalSong)
            LocalSong.Init();
        AudioDeviceDetector.Instance.RegisterAudioDeviceEvents();
        SceneTree.KeptScene.Add("Scenes").Add<SSSceneManager>(stack => stack.m_LoadingSceneName = LoadingOverlay.SceneName);
        SceneManager.Instance.Initialize();
    }
}
