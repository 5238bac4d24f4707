/*
 * Keeps old command names callable. The methods register like the others of GMCommand because they
 * are public, and their bodies are empty or write one line to a log or the web console. Parameters
 * still count: "sync 1 2" finds its method, while "sync 1" ends in an error about the parameter
 * list.
 */
using System.ComponentModel;

namespace Game.DevTools;

// Names that testers' notes still use. What they drove is gone; they answer, and change nothing.
public sealed partial class GMCommand
{
    [Description("Connect and login")]
    public void Connect(string userId, string UserName) { }

    [Description("JoinRoom")]
    public void Join() { }

    [Description("LeaveRoom")]
    public void Leave() { }

    [Description("MoveToGamePlay")]
    public void MoveToGamePlay() { }

    [Description("OnSyncReady")]
    public void SyncReady() { }

    [Description("Sync Behavior")]
    public void Sync(int status, int score) { }

    [Description("OnPing")]
    public void Ping() { }

    [Description("Chat")]
    public void Chat(string content) { }

    [Description("songlist UI AB")]
    public void SlUI(int option) { }

    [Description("gacha")]
    public void Gacha(int count) { }

    /// <summary>
    /// Without a Description the help shows the declaration and an empty line below it.
    /// </summary>
    public void OnDisconnect() => LogV2.LogError("callback OnDisconnect");

    public void Disconnect() => LogV2.LogError("Disconnect");

    [Description("ogload")]
    public void OgLoad() => WebConsole.Write("request ads");

    [Description("ogshow")]
    public void OgShow() => WebConsole.Write("show a test ad");

    [Description("ogad")]
    public void OgAd() => WebConsole.Write("ad to serve");

    [Description("oginit")]
    public void OgInit() => WebConsole.Write("check the initialisation");

    /// <summary>
    /// Takes three numbers although it uses none, so a line with fewer doesn't match.
    /// </summary>
    [Description("open popup tutorial dailymix mainmenu")]
    public void TutorialDailyMixMainMenu(float x, float y, float z) => LogV2.LogError("error");

    [Description("open popup tutorial dailymix mainmenu")]
    public void TutorialDailyMixResult() => LogV2.LogError("error");
}
