using Game.App;
using Game.Config;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.LiveOps;

/// <summary>Goes to a panel of the menu, and to a place inside it.</summary>
public sealed class ANavigate : BaseAction<ANavigateData>
{
    private const float QuietSeconds = 2;

    private Action<Message>? pendingAction;
    private bool hasParse;
    private MergeSceneType startScene;
    private string[] paths = [];

    /// <summary>The player is on the way, or has just arrived. Nothing is to open over that place.</summary>
    public static bool isNavigating { get; private set; }

    public bool CheckParam()
    {
        Parse();
        return startScene != MergeSceneType.NONE;
    }

    internal static void CloseViews()
    {
        if (!SV_Root.IsInstanceValid()) return;
        foreach (var kind in Enum.GetValues<TypeView>()) SV_Root.Instance.CloseAllView(kind);
    }

    protected override void Execute(ANavigateData? data, Action onSuccess, Action onFail)
    {
        if (!CheckParam())
        {
            ActionSystemLogs.Log("invalid param ");
            onFail();
            return;
        }
        isNavigating = true;
        CloseViews();
        if (SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3 && SceneTree.Find<MergeSceneUI_3>() is { } menu)
        {
            Go(menu, onSuccess, onFail);
            return;
        }
        pendingAction = message =>
        {
            MessageBus.Instance.Unsubscribe(MessageBusType.OnMergeSceneOpened, pendingAction!);
            Go(message.data as MergeSceneUI_3, onSuccess, onFail);
        };
        MessageBus.Instance.Subscribe(MessageBusType.OnMergeSceneOpened, pendingAction);
        if (SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3) ActionSystemLogs.Log("merge scene is loading wait for open event");
        else SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
    }

    protected override string Description()
    {
        Parse();
        return startScene switch
        {
            MergeSceneType.HOME => paths.Length == 0 ? "home" : "home.song",
            MergeSceneType.QUEST => "mission",
            MergeSceneType.ONLINE => paths.Length == 0 ? "battle" : "battle.cm",
            MergeSceneType.DISCOVERY => "discover" + PlaceInDiscovery(),
            _ => "",
        };
    }

    private string PlaceInDiscovery() => paths.FirstOrDefault() switch
    {
        "ALBUM" => ".album",
        "GENRE" => ".genre",
        "ARTIST" => ".artist",
        "PLAYLIST" => ".playlists",
        _ => "",
    } is { Length: > 0 } place ? place + (paths.Length > 1 ? "_single" : "_all") : "";

    private void Parse()
    {
        if (hasParse) return;
        hasParse = true;
        var parts = (Param?.path ?? "").Split('/');
        startScene = parts[0] switch
        {
            "HOME" => MergeSceneType.HOME,
            "QUEST" => MergeSceneType.QUEST,
            "ONLINE" => MergeSceneType.ONLINE,
            "DISCOVERY" => MergeSceneType.DISCOVERY,
            _ => MergeSceneType.NONE,
        };
        paths = parts[1..];
    }

    private void Go(MergeSceneUI_3? menu, Action onSuccess, Action onFail)
    {
        if (menu == null)
        {
            ActionSystemLogs.Log("null MUI3 ");
            End(onFail);
            return;
        }
        menu.Navigate(new NavigateData { mergeScene = startScene, paths = paths, onSuccess = () => End(onSuccess), onFail = () => End(onFail) });
    }

    private static void End(Action callback)
    {
        callback();
        Tween.Call(QuietSeconds, static () => isNavigating = false, SceneTree.KeptScene).RealTime();
    }
}
