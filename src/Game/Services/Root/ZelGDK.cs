using Stage.Frame;
using Stage.Nodes;

namespace Game.Services;

/// <summary>
/// The game's way to every outside service: analytics, remote configuration, videos, the player's ids, consent. The one component
/// starts the modules; everybody else uses the static members.
/// </summary>
/// <remarks>
/// <see cref="Init"/> makes the component, or a scene brings it along. What the kit knows ends with the component, so that the next
/// one starts afresh. Behind each service stands an adapter, see <see cref="Adapter2"/>; without a host in the settings it answers
/// in this process and nothing leaves the machine.
/// </remarks>
[UpdateOrder(-100)]
public sealed partial class ZelGDK : Component
{
    public const string VERSION = "0.2.92";

    private static readonly GDKCallbackList _onGDKInit = new();
    private static readonly GDKCallbackList _onGDKReady = new();
    private static readonly GDKCallbackList<string> _onAdapterReady = new();
    private static readonly GDKCallbackList<string> _onUserIdChange = new();
    private static ZelGDK? _instance;
    private static Status _status;
    private static bool _allowInit;
    private static UserProfile? _user;
    private static ForceQuitMonitor? _forceQuit;
    private static GDKServerTime? _serverTime;
    private static GDKGeoLocation? _geoLocation;

    /// <summary>How far the kit is, or one of its adapters.</summary>
    public enum Status
    {
        None = 0,
        Initialize = 1,
        Ready = 2,

        /// <summary>Only adapters fail; the kit goes on without them.</summary>
        Failed = 3,
    }

    public static Status status => _status;

    public static bool isReady => _status == Status.Ready;

    public static bool isInitted => _status > Status.None;

    public static UserProfile User => _user ??= new UserProfile();

    public static ForceQuitMonitor ForceQuit => _forceQuit ??= new ForceQuitMonitor();

    public static GDKServerTime ServerTime => _serverTime ??= new GDKServerTime();

    public static GDKGeoLocation GeoLocation => _geoLocation ??= new GDKGeoLocation();

    public static ZelFPS FPS { get; } = new();

    public static GDKDevice Device { get; } = new();

    /// <summary>Named events of the kit, see <see cref="Event"/>.</summary>
    public static GDKDispatcher dispatcher { get; } = new();

    public static GDKEngineCallback engineCallbacks { get; } = new();

    /// <summary>Game seconds and real seconds since the start, as of this frame.</summary>
    public static float time => (float)Time.Now;

    public static float realtimeSinceStartup => (float)Time.RealNow;

    /// <summary>The player looks at the game and not at another window.</summary>
    public static bool HasFocus { get; private set; } = true;

    /// <summary>Whether the start goes through by itself; otherwise it waits for <see cref="Init"/>. Set it with the component.</summary>
    public bool autoInit { get; set; } = true;

    /// <summary>Starts the kit by hand and calls back once it is ready.</summary>
    public static void Init(Action? onReady = null)
    {
        if (isReady)
        {
            GDKDebug.LogWarning("init has been called!");
            GDKUtils.SafeInvoke(onReady);
            return;
        }
        _onGDKReady.Add(onReady);
        if (_allowInit)
        {
            GDKDebug.LogWarning("init has been called!");
            return;
        }
        _allowInit = true;
        if (!_instance.IsAlive())
            SceneTree.KeptScene.Add("ZelGDK").Add<ZelGDK>();
    }

    /// <summary>Calls back once the modules are there, at once if they are.</summary>
    public static void SetCallback_OnGDKInit(Action? onInit) => CallWhen(isInitted, _onGDKInit, onInit);

    /// <summary>Calls back once every adapter had its turn, at once if that is over.</summary>
    public static void SetCallback_OnGDKReady(Action? onReady) => CallWhen(isReady, _onGDKReady, onReady);

    /// <summary>Calls back with the id of each adapter that had its turn. Once the kit is ready there are none left to tell of.</summary>
    public static void SetCallback_AdapterReady(Action<string>? onReady)
    {
        if (!isReady)
            _onAdapterReady.Add(onReady);
    }

    public static void SetAdapterReadyCallback(Action<string>? onReady) => SetCallback_AdapterReady(onReady);

    /// <summary>Calls back with each new user id from now on.</summary>
    public static void SetCallback_OnUserIdUpdated(Action<string>? callback) => _onUserIdChange.Add(callback);

    /// <summary>Ends the component and all that the kit knows in this run.</summary>
    internal static void End()
    {
        if (_instance.IsAlive())
            _instance!.Node.Destroy();
    }

    internal static void OnUserIdChanged(string userId) => _onUserIdChange.Invoke(userId);

    protected override void Created()
    {
        GDKDebug.Log("Created");
        if (_instance.IsAlive())
        {
            GDKDebug.LogWarning("multiple instance found!");
            Node.Destroy();
            return;
        }
        _instance = this;
        GDKUtils.StartKitRoutine(InitRoutine());
    }

    protected override void Update()
    {
        if (_instance == this)
            engineCallbacks.OnFrameUpdate.Invoke();
    }

    protected override void Noticed(AppNotice notice)
    {
        if (_instance != this)
            return;
        switch (notice)
        {
            case AppNotice.Paused or AppNotice.Resumed:
                engineCallbacks.OnApplicationPause.Invoke(notice == AppNotice.Paused);
                break;
            case AppNotice.FocusLost or AppNotice.FocusGained:
                HasFocus = notice == AppNotice.FocusGained;
                engineCallbacks.OnApplicationFocus.Invoke(HasFocus);
                break;
            case AppNotice.Quitting:
                engineCallbacks.OnApplicationQuit.Invoke();
                GDKFileUtils.Shutdown();
                break;
        }
    }

    protected override void Destroyed()
    {
        if (_instance == this)
            Forget();
    }

    private static void CallWhen(bool hasHappened, GDKCallbackList waiting, Action? callback)
    {
        if (hasHappened)
            GDKUtils.SafeInvoke(callback);
        else
            waiting.Add(callback);
    }

    /// <summary>Back to the state at the program's start; what is on disk stays.</summary>
    private static void Forget()
    {
        GDKFileUtils.Shutdown();
        _instance = null;
        _status = Status.None;
        _allowInit = false;
        _user = null;
        _forceQuit = null;
        _serverTime = null;
        _geoLocation = null;
        _config = null;
        HasFocus = true;
        foreach (var list in (GDKCallbackList[])[_onGDKInit, _onGDKReady, engineCallbacks.OnFrameUpdate, engineCallbacks.OnApplicationQuit])
            list.Clear();
        _onAdapterReady.Clear();
        _onUserIdChange.Clear();
        engineCallbacks.OnApplicationPause.Clear();
        engineCallbacks.OnApplicationFocus.Clear();
        dispatcher.ClearAndReset();
        Adapter2.Reset();
        Hook.Reset();
        FirebaseHook.Reset();
        GDKDebug.Reset();
        GDKUtils.Reset();
        Consent.Reset();
        Audio.Reset();
        RemoteConfig.Reset();
        Analytics.Reset();
        Ads.Reset();
        Context.Reset();
        OutsideServices.Reset();
    }
}
