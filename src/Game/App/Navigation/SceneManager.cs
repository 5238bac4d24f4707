using System.Collections;
using Game.Analytics;
using Game.Config;
using Game.Music;
using Stage.Nodes;
using Stage.Routines;

namespace Game.App;

/// <summary>
/// The way from any screen to any other: opens and closes screens and pop-ups by id, whether they are scenes or views, and
/// knows what is in front.
/// </summary>
/// <remarks>
/// <para>To open: <see cref="OpenScene"/> puts a screen in the place of the one in front, <see cref="OpenPopup"/> lays a pop-up
/// over everything. Either takes a scene or a view, whichever is registered under the id's name: a scene is a method marked
/// <c>[SceneTemplate("Name")]</c> that begins with <see cref="SSRoot.Build{T}"/>, a view one marked
/// <c>[Template("StateView/Popups/Name")]</c> whose node gets an <see cref="SVView"/>. New ones are best made as views.</para>
/// <para>To get the data: both kinds override <c>OnSet(object? data)</c>, which runs on each opening and before anything shows.
/// It may run again on a view that is kept, so set everything there.</para>
/// <para>To close: a screen or pop-up closes itself with <c>OnClose()</c>, which its close button calls. From elsewhere,
/// <see cref="Close()"/> closes whatever is newest and <see cref="Close(Scenes)"/> one by its id.</para>
/// <para>The newest lies on top, and Escape reaches it first as <c>OnKeyBack()</c>: a view then closes; so does a scene pop-up.</para>
/// <para>Pop-ups, the order in depth, the menu's bars and the queue of waiting pop-ups have files of their own.</para>
/// </remarks>
public sealed partial class SceneManager : MonoSingleton<SceneManager>
{
    private const float TabChangeSeconds = 0.12f;
    private const float GoToGameSeconds = 0.3f;

    // Flags of this run that screens keep here.
    public bool needAds;
    public bool sessionForShowLockSonglist;
    public bool firstloadSonglist = true;
    public bool checkedShowGift;
    public bool activeOnboardingControll;
    public bool levelupShowed;
    public bool firstSessionSonglist = true;
    public bool fromPopular;

    /// <summary>The newest request when a new screen was asked for: what is older leaves with the old screen.</summary>
    private int? leaving;

    /// <summary>A song was chosen, and its screen comes in a moment.</summary>
    private bool isGoingToGame;

    /// <summary>Told where an animated change of screens leads.</summary>
    public event Action<Scenes>? onSceneChange;

    public SceneLocationForAnalytics sceneLocation
    {
        get => ScreenInFront.Location;
        set
        {
            PreviousSceneLocation = ScreenInFront.Location;
            ScreenInFront.Location = value;
        }
    }

    public SceneLocationForAnalytics PreviousSceneLocation { get; private set; } = SceneLocationForAnalytics.home;

    /// <summary>The screen in front.</summary>
    public Scenes CurrentScene { get => ScreenInFront.Scene; internal set => ScreenInFront.Scene = value; }

    public Scenes BeforeScene { get; internal set; } = Scenes.IntroScene;

    private static SSSceneManager? Stack => SSSceneManager.Instance;

    /// <summary>What is in front leaves, and the next screen is not there yet.</summary>
    private bool IsChangingScreen => isGoingToGame || SmoothSwichScene.IsCovering;

    private static bool IsInGame => ScreenInFront.IsGame;

    /// <summary>Once at start-up, when the scene stack is there.</summary>
    public void Initialize()
    {
        menuStateByScene.Clear();
        menuStateByScene[nameof(Scenes.ResultUI)] = MainMenuState.ShowTopBar;
        foreach (var scene in (Scenes[])[Scenes.RoomPlayer, Scenes.GamePlay, Scenes.GamePlayOnline, Scenes.LevelRanking, Scenes.Lobby])
            menuStateByScene[scene.GetName()] = MainMenuState.HideAll;
        if (Stack is { } stack)
        {
            stack.onSceneFocus -= OnSceneOpened;
            stack.onSceneFocus += OnSceneOpened;
        }
        ConfigManager.Instance.OnSceneTypeChanged -= FollowPanel;
        ConfigManager.Instance.OnSceneTypeChanged += FollowPanel;
        // Taps are heard from the first screen on.
        _ = AudioEffectManager.Instance;
        LoadPopupFlow();
        RemovePopupFlowShow(Scenes.PopularSongPopup);
        ConnectMessages();
    }

    /// <summary>Opens a screen with its data. From within a game the menu layer is loaded first, and opens it.</summary>
    /// <param name="force">Changes at once, whatever is in front.</param>
    /// <param name="onLoaded">Runs when the scene is switched on.</param>
    public void OpenScene(Scenes scene, object? data = null, bool playAnm = false, bool force = false, SSCallBackDelegate? onLoaded = null)
    {
        leaving = asked;
        ScenePopupTracking.StoreCurrentScene(scene.GetName());
        MessageBus.Annouce(MessageBusType.OnChangeScene, scene);
        if (force)
        {
            OnProgressChangeScene(scene, data, onLoaded);
            return;
        }
        var target = ABTestManager.Instance.ABScene(scene);
        if (IsInGame)
            LoadMenu(target, data, onLoaded);
        else
            GoTo(target, data, playAnm, onLoaded);
    }

    /// <summary>Opens another scene in which a song is played. All who ask see <see cref="Scenes.GamePlay"/> in front.</summary>
    public void OpenGame(string sceneName)
    {
        leaving = asked;
        menuStateByScene[sceneName] = MainMenuState.HideAll;
        MessageBus.Annouce(MessageBusType.OnChangeScene, Scenes.GamePlay);
        MenuMusic.Instance.StopBG(true, false);
        PlaySongPreviewManager.Instance.Reset();
        Run(GoToGame(Scenes.GamePlay, null, null, sceneName));
    }

    /// <summary>Opens the screen that the menu layer was loaded for.</summary>
    public void OpenSceneNormal(Scenes scene, object? data = null, bool playAnm = false)
    {
        leaving ??= asked;
        var target = ABTestManager.Instance.ABScene(scene);
        MessageBus.Annouce(MessageBusType.OnChangeScene, target);
        if (target == Scenes.MergeSceneUI_1)
        {
            var tab = data as MergeSceneType? ?? MergeSceneType.SONGLIST;
            if (CurrentScene == target && TabbedMenu.Current is { } open)
            {
                LogV2.Log("Open tab: " + tab);
                open.OpenObjecScene(tab, null);
                return;
            }
            data = tab;
        }
        GoTo(target, data, playAnm, null);
    }

    /// <summary>Opens the song that was chosen, after the menu had time to show that it loads.</summary>
    public void SetSmoothChangeToMainGame()
    {
        MessageBus.Annouce(MessageBusType.OnMergeSceneShowLoading);
        Async.Call(() =>
        {
            if (this.IsAlive())
                OpenScene(Scenes.GamePlay);
        }, 0.01f);
    }

    public void SetSmoothChangeToMainGameRepLay() => Async.Call(() =>
    {
        if (this.IsAlive())
            OpenScene(Scenes.GamePlay, "replay");
    }, 0.01f);

    /// <summary>A view that takes the whole screen came to the front.</summary>
    public void RegisterSVRoot(string typeName) =>
        CurrentScene = Enum.TryParse<Scenes>(typeName, out var scene) && InfoPrefabs.IsView(scene) ? scene : default;

    /// <summary>The view that is the screen in front has changed; null when the last one closed.</summary>
    internal void FollowScreenView(string? name)
    {
        if (!Enum.TryParse<Scenes>(name ?? Stack?.TopScreen, out var scene) || scene == CurrentScene
            || (name == null && !InfoPrefabs.IsView(CurrentScene)))
            return;
        (BeforeScene, CurrentScene) = (CurrentScene, scene);
    }

    /// <summary>The scene did not open, so what was in front still is.</summary>
    internal void SceneFailed(string name)
    {
        if (CurrentScene.GetName() == name)
            CurrentScene = BeforeScene;
    }

    protected override void Created() => (ScreenInFront.Scene, ScreenInFront.Location) = (Scenes.IntroScene, SceneLocationForAnalytics.home);

    private void FollowPanel(MergeSceneType panel) => sceneLocation = panel switch
    {
        MergeSceneType.ONLINE => SceneLocationForAnalytics.battle_mode,
        MergeSceneType.DISCOVERY => SceneLocationForAnalytics.discovery,
        MergeSceneType.QUEST => SceneLocationForAnalytics.mission,
        MergeSceneType.COSMETIC_SHOP => SceneLocationForAnalytics.shop,
        _ => SceneLocationForAnalytics.home,
    };

    private void GoTo(Scenes target, object? data, bool playAnm, SSCallBackDelegate? onLoaded)
    {
        if (target == CurrentScene)
        {
            leaving = null;
            return;
        }
        if (target is Scenes.GamePlay or Scenes.GamePlayOnline)
        {
            MenuMusic.Instance.StopBG(true, false);
            Run(GoToGame(target, data, onLoaded));
        }
        else
        {
            if (target is not (Scenes.IntroScene or Scenes.SplashScreen))
                MenuMusic.Instance.PlayBGwithCache(null, 3);
            if (playAnm)
                Run(ChangeAnimated(target, data, onLoaded));
            else
                OnProgressChangeScene(target, data, onLoaded);
        }

        var name = target.GetName();
        if (!name.Contains("SongList") && !name.Contains("MergeSceneUI") && !name.Contains("SettingUI"))
            PlaySongPreviewManager.Instance.Reset();
    }

    private IEnumerator GoToGame(Scenes target, object? data, SSCallBackDelegate? onLoaded, string? sceneName = null)
    {
        AudioEffectManager.Instance.PlayGoToGame();
        isGoingToGame = true;
        yield return Wait.Seconds(GoToGameSeconds);
        isGoingToGame = false;
        OnProgressChangeScene(target, data, onLoaded, sceneName);
    }

    private IEnumerator ChangeAnimated(Scenes target, object? data, SSCallBackDelegate? onLoaded)
    {
        onSceneChange?.Invoke(target);
        yield return Wait.Seconds(TabChangeSeconds);
        OnProgressChangeScene(target, data, onLoaded);
    }

    private void OnProgressChangeScene(Scenes scene, object? data, SSCallBackDelegate? onLoaded, string? sceneName = null)
    {
        LeaveViews(leaving ?? asked);
        leaving = null;
        if (LoadScreenWithStateView(scene, data))
            return;
        BeforeScene = CurrentScene;
        CurrentScene = scene;
        Stack?.Screen(sceneName ?? scene.GetName(), data, onLoaded);
        AnalyticsHelper.Instance.LogOpenScene(scene.GetName());
        if (IsInGame)
            MenuMusic.Instance.StopBG(true, false);
    }
}
