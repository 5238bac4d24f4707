using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Stage.Routines;

namespace Game.Ui.Menu;

// What others ask of the switcher: another panel, a place inside one, another mode of play.
public sealed partial class ContentSceneController
{
    private const float SlideSeconds = 0.25f, BeforeCategory = 0.35f;

    /// <summary>Waits until all panels stand; a later one takes its place.</summary>
    private NavigateData? navigateData;

    public void Navigate(NavigateData request)
    {
        if (isInit && IsLive) Run(GoTo(request));
        else navigateData = request;
    }

    private void RunPending()
    {
        if (navigateData is not { } request) return;
        navigateData = null;
        Navigate(request);
    }

    private IEnumerator GoTo(NavigateData request)
    {
        var kind = request.mergeScene;
        // At once, or it would close the page that is about to open.
        if (kind == MergeSceneType.DISCOVERY) MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.ClearStateDiscovery));
        if (SV_Root.IsInstanceValid()) SV_Root.Instance.CloseAllPopup();

        var hasPaths = request.paths is { Length: > 0 };
        if (hasPaths && HolderOf(kind) == null)
        {
            request.onFail?.Invoke();
            yield break;
        }
        if (CurrentSceneType != kind)
        {
            ScenePopupTracking.StoreCurrentScene((hasPaths ? kind : CurrentSceneType).ToString());
            CurrentSceneType = kind;
            yield return Wait.Seconds(SlideSeconds);
        }
        if (!hasPaths) request.onSuccess?.Invoke();
        else if (HolderOf(kind)?.Node.GetBelow<INavigable>() is { } receiver) receiver.Navigate(request);
        else request.onFail?.Invoke();
    }

    private void OnSetSceneType(Message message)
    {
        if (!stopSwitch && message.data is MergeSceneType kind) CurrentSceneType = kind;
    }

    private void OnBattleRankingTut(Message message) => stopSwitch = message.data is true;

    private void OnJumpToDiscovery(Message message)
    {
        if (SV_Root.IsInstanceValid()) SV_Root.Instance.CloseAllPopup();
        CurrentSceneType = MergeSceneType.DISCOVERY;
        if (message.data is object[] { Length: 3 } category) Run(ShowCategory([.. category]));
    }

    private static IEnumerator ShowCategory(object[] category)
    {
        MessageBus.Annouce(MessageBusType.ClearStateDiscovery);
        yield return Wait.Seconds(BeforeCategory);
        MessageBus.Annouce(MessageBusType.ShowCategory, category);
    }

    private void OnSwitchMode(Message message)
    {
        foreach (var holder in listScene)
        {
            if (!holder.isInit) continue;
            holder.Node.IsOn = IsOffered(holder);
            ShowTab(holder);
        }
        if (HolderOf(CurrentSceneType) is not { Node.IsOn: true }) CurrentSceneType = MergeSceneType.HOME;
    }

    /// <summary>Children have no battles, missions and shop, and a profile of their own; all else stays.</summary>
    private static bool IsOffered(LayoutSceneType holder)
    {
        var tests = ABTestManager.Instance;
        return holder.Node.Name switch
        {
            ONLINE or PROFILE => !tests.IsInKidMode,
            QUEST => !tests.IsInKidMode && (tests.ABTestNextEvolution.isUsingMission || tests.ABTestWordHunt.enabled),
            SHOP => !tests.IsInKidMode && tests.EnableCosmeticShop,
            _ => true,
        };
    }
}
