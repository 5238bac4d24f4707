using Stage.Nodes;

namespace Game.App;

// Pop-ups that must not lie on each other wait here, and show one at a time. The queue outlives the run.
public sealed partial class SceneManager
{
    public const string CACHE_LISTPOPUP_SHOW = "popup_flow_queue";

    public static List<ModelPopUpShowWithFlow> listPopUpStack { get; private set; } = [];

    /// <summary>Queues a pop-up. One of the same flow that waits already takes over the data and the callback.</summary>
    public void RegisterPopupFlowShow(Scenes scene, StackPopUpShowFlow flow, object? data = null, Action? callback = null)
    {
        if (listPopUpStack.Find(entry => entry.flow == flow) is { } known)
        {
            known.data = data;
            known.callback = callback;
            known.IsIncomplete = false;
        }
        else
        {
            listPopUpStack.Add(new ModelPopUpShowWithFlow(scene, flow, data, callback));
        }
    }

    /// <summary>Shows the next pop-up; false when none waits.</summary>
    public bool ShowPopUpWithFlow()
    {
        listPopUpStack.RemoveAll(entry => entry.IsIncomplete);
        if (listPopUpStack.MinBy(entry => entry.flow) is not { } next)
            return false;
        listPopUpStack.Remove(next);
        OpenPopup(next.scene, next.data);
        next.callback?.Invoke();
        SavePopupFlow(true);
        return true;
    }

    public void RemovePopupFlowShow(Scenes scene)
    {
        var last = listPopUpStack.FindLastIndex(entry => entry.scene == scene);
        if (last >= 0)
            listPopUpStack.RemoveAt(last);
    }

    public void CompletedPopupFlow(StackPopUpShowFlow flow)
    {
        if (listPopUpStack.Find(entry => entry.flow == flow) is { } done)
            listPopUpStack.Remove(done);
        SavePopupFlow(true);
    }

    /// <summary>Writes the queue when the game goes to the background.</summary>
    public void SavePopupFlow(bool pauseStatus)
    {
        if (!pauseStatus)
            return;
        var stored = listPopUpStack.ConvertAll(entry => new StoredPopUp
        {
            scene = (int)entry.scene,
            flow = (int)entry.flow,
            data = entry.data != null || entry.IsIncomplete,
            callback = entry.callback != null || entry.IsIncomplete,
        });
        LogV2.Log("save popup flow: " + GenericSaveLoad.GetStringFromObject(stored));
        GenericSaveLoad.SaveObjectToFile(stored, CACHE_LISTPOPUP_SHOW);
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Resumed or AppNotice.Quitting)
            SavePopupFlow(notice != AppNotice.Resumed);
    }

    private static void LoadPopupFlow() => listPopUpStack = (GenericSaveLoad.LoadObjectFromFile<List<StoredPopUp>>(CACHE_LISTPOPUP_SHOW) ?? [])
        .FindAll(static entry => entry != null).ConvertAll(entry => new ModelPopUpShowWithFlow((Scenes)entry.scene, (StackPopUpShowFlow)entry.flow) { IsIncomplete = entry.data || entry.callback });
}
