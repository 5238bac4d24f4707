using System.ComponentModel;
using Game.App;
using Game.Config;
using Game.LiveOps;

namespace Game.DevTools;

// Screens and reminders.
public sealed partial class GMCommand
{
    [Description("open setting")]
    public void Stting() => SceneManager.Instance.OpenPopup(Scenes.MergeSceneUI_1, MergeSceneType.SETTING);

    [Description("survey")]
    public void Survey() => SceneManager.Instance.OpenPopup(Scenes.SurvayPopUp);

    [Description("scene")]
    public void Scene(int index) => SceneManager.Instance.OpenPopup((Scenes)index);

    [Description("open popup waiting ads for testing only")]
    public void WaitingAdsPopup()
    {
        LogV2.LogError("Begin call here");
        SceneManager.Instance.OpenPopup(Scenes.WaitingAdsPopup);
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

    [Description("pushscreen")]
    public void PushData(string data) => LocalPushManager.GMPushExtraInfo(data);
}
