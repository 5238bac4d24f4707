using Game.Charts.OwnMusic;
using Game.Config;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.App;

/// <summary>Starts what every screen relies on: templates, log, messages, the shipped configuration, the profile and the scene stack.</summary>
public static class GameServices
{
    /// <summary>Call it once the window and its sound are there, before the first scene.</summary>
    public static void Start()
    {
        Stage.Log.ToFile(Path.Combine(AppFolders.Data, "log.txt"));
        Templates.Discover(typeof(GameServices).Assembly);
        SceneTree.KeptScene.Add("Log").Add<LogV2Helper>();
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
        SceneTree.KeptScene.Add("Fonts").Add<TMPFontAssetDownloader>();
        SceneManager.Instance.Initialize();
    }
}
