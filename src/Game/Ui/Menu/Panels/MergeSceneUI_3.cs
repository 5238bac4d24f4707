using Game.App;
using Game.Config;
using Game.Music;
using Game.Profile;
using Stage.Frame;
using Stage.Drawing;

namespace Game.Ui.Menu;

/// <summary>The main menu: one panel in sight, the tabs below it, the player's bar above it.</summary>
public sealed partial class MergeSceneUI_3 : SSController
{
    private const float BeforeMusic = 2;

    private static bool wasPreviewPlayed;

    public ContentSceneController controlContentScene { get; private set; } = null!;

    public LayoutController controlLayout { get; private set; } = null!;

    public CanvasGroupController UICanvasGroup { get; private set; } = null!;

    /// <param name="data">A <see cref="MergeSceneType"/>; without one the panel that was shown last.</param>
    public override void OnSet(object? data)
    {
        base.OnSet(data);
        loadingCover.Hide();
        controlContentScene.InitSceneType(data as MergeSceneType? ?? ConfigManager.Instance.CurrentSceneType);
        // Once in the player's order, the map begins in it: songs that moved after the first game of a day would be looked for.
        var player = PlayerDataService.Instance;
        if (!ABTestManager.Instance.IsInKidMode && (ConfigManager.Instance.configsFrb is { TutorialFlow.NeedRearrange: true }
            || player.GetPlayerData().SyncLocalData.songFirstPlayed is { Count: > 0 }))
            player.ArrangeSongBasedOnData();
        MessageBus.Annouce(MessageBusType.OnMergeSceneOpened, this);
    }

    /// <summary>An open view hears the back key first, then the panel; from the map it leads out of the game, after a question.</summary>
    public override void OnKeyBack()
    {
        if (SV_Root.IsInstanceValid() && SV_Root.Instance.HaveScreen()) SV_Root.Instance.OnKeyBack();
        else if (controlContentScene.PanelOf(controlContentScene.CurrentSceneType)?.OnPanelBack() == true) return;
        else if (controlContentScene.CurrentSceneType == MergeSceneType.HOME) SceneManager.Instance.QuitGame();
        else MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.HOME);
    }

    public void Navigate(NavigateData? data)
    {
        if (data != null) controlContentScene.Navigate(data);
    }

    public void OnProfileClick() => MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.PROFILE);

    protected override void Started()
    {
        base.Started();
        controlLayout.InitState(MainMenuState.ShowBottomBar);
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.OnMergeSceneShowLoading, OnShowLoading);
        this.Hear(MessageBusType.OnShowMergeSceneUI, OnShowMergeSceneUI);
        this.Hear(MessageBusType.OnHideMergeSceneUI, OnHideMergeSceneUI);
        SceneManager.Instance.SetMenuState(MainMenuState.ShowTopBar);
        Loop.IsCalm = true;
        if (wasPreviewPlayed) return;
        wasPreviewPlayed = true;
        // The other panels open at once with what they show.
        _ = PrepareArt();
        Async.Call(static () =>
        {
            MenuMusic.Instance.InIntro = false;
            PlaySongPreviewManager.Instance.PlayFirstSongAsPreview();
        }, BeforeMusic);
    }

    protected override void Disabled()
    {
        base.Disabled();
        SceneManager.Instance.SetMenuState(MainMenuState.HideTopBar);
        Loop.IsCalm = false;
    }

    private void OnShowLoading(Message message)
    {
        loadingCover.Show(GlobalService.Instance.CurrentSongPlay);
        SceneManager.Instance.SetMenuState(MainMenuState.HideTopBar);
    }

    private void OnShowMergeSceneUI(Message message) => Toggle(true, message);

    private void OnHideMergeSceneUI(Message message) => Toggle(false, message);

    private void Toggle(bool isShown, Message message)
    {
        if (bool.TryParse(message.data?.ToString(), out var isAtOnce) && isAtOnce) UICanvasGroup.ToggleOnOff(isShown);
        else UICanvasGroup.ToggleFadeOnOff(isShown, 0.1f);
    }

    private static async Task PrepareArt()
    {
        foreach (var folder in (string[])["covers", "badges", "avatars", "artists", "genres", "playlists", "cosmetics"]) await Art.Prepare(folder).ConfigureAwait(false);
    }
}
