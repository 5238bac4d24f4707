using Game.Ads;
using Stage.Nodes;
using Stage.Storage;

namespace Game.App;

/// <summary>The first thing that the program does with the game, once the window and its sound are there.</summary>
public static class GameStart
{
    /// <param name="showsName">Leaves the game's name in sight for a moment before the start goes on.</param>
    public static void Open(bool showsName)
    {
        Prepare();
        FirstScreen.Forget();
        CMPWrapper.AnswerTheKit();
        if (showsName) SceneTree.Load(nameof(Scenes.IntroScene));
        else
        {
            Services.ZelGDK.Init();
            SceneTree.Load(nameof(Scenes.ScenesManager));
        }
    }

    /// <summary>What every scene needs from its first moment: templates, the log, fonts.</summary>
    internal static void Prepare()
    {
        Stage.Log.ToFile(Path.Combine(AppFolders.Data, "log.txt"));
        Analytics.UsageReports.Start();
        Profile.PlayerDataService.Account = Social.FacebookManager.Instance;
        Templates.Discover(typeof(GameStart).Assembly);
        SceneTree.KeptScene.Add("Log").Add<LogV2Helper>();
        SceneTree.KeptScene.Add("Fonts").Add<TMPFontAssetDownloader>();
    }
}
