/*
 * Opens screens and sets up local pushes. Every screen goes through Open, which clears the way
 * before it asks SceneManager. The push commands hand their word or number to LocalPushManager
 * and, PushData apart, then report it.
 */
using System.ComponentModel;
using Game.App;
using Game.Config;
using Game.LiveOps;

namespace Game.DevTools;

// Screens and reminders.
public sealed partial class GMCommand
{
    [Description("open setting")]
    public void Stting() => Open(Scenes.MergeSceneUI_1, MergeSceneType.SETTING);

    [Description("survey")]
    public void Survey() => Open(Scenes.SurvayPopUp);

    /// <summary>
    /// The parameter is an int, so the line needs the number of a scene, not its name.
    /// </summary>
    [Description("scene")]
    public void Scene(int index) => Open((Scenes)index);

    [Description("open popup waiting ads for testing only")]
    public void WaitingAdsPopup()
    {
        LogV2.LogError("Begin call here");
        Open(Scenes.WaitingAdsPopup);
    }

    [Description("notify")]
    public void Notify(int op)
    {
        LocalPushManager.GMPush(op);
        WebConsole.Write("ok set push");
    }

    [Description("pushlocal")]
    public void PushLocal(int songId)
    {
        LocalPushManager.GMPushSong(songId);
        DebugError("Add Push Song with id: " + songId);
    }

    public void PushAction(string action)
    {
        LocalPushManager.GMPushAction(action);
        DebugError("Add pushlocalaction: " + action);
    }

    [Description("pushscreen")]
    public void PushScreen(string screen)
    {
        LocalPushManager.GMPushScreen(screen);
        DebugError("Add Push Open Screen: " + screen);
    }

    /// <summary>
    /// Runs as "pushdata": the description is only shown in the help and names no command.
    /// </summary>
    [Description("pushscreen")]
    public void PushData(string data) => LocalPushManager.GMPushExtraInfo(data);

    /// <summary>
    /// Private, so it becomes no command. MakeRoom comes first; data goes to the popup unchanged,
    /// as Stting does with its MergeSceneType.
    /// </summary>
    private static void Open(Scenes popup, object? data = null)
    {
        GMPanel.MakeRoom();
        SceneManager.Instance.OpenPopup(popup, data);
    }
}
