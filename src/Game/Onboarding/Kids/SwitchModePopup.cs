using System.Collections;
using Game.App;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Covers the screen while songs, packs and pictures of the other mode take the place of those in force.</summary>
public sealed class SwitchModePopup : SVView
{
    /// <summary>Longer than any answer about licences should take; the game goes on without it.</summary>
    private const double LongestWait = 10;

    private Label loadingTxt = null!;

    private static bool ToKidMode => Preferences.GetInt(PreferenceKeys.KidMode) == 1;

    public static void FilterTrove()
    {
        var trove = TroveHelper.Instance;
        trove.RefreshTrove(() =>
        {
            trove.FilterMainSongList();
            trove.FilterOfflineCache();
        }, trove.FilterWhenOffline);
    }

    /// <summary>The player waits here until all is exchanged.</summary>
    public override void OnKeyBack() { }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        var loader = LazyConfigLoader.Instance;
        loader.NextLazyParseConfig = FilterTrove;
        loader.NextLazyParseConfig += PlayerDataService.Instance.BuildCacheCategoryPosition;
        Run(DoTaskHere());
    }

    protected override void Enabled()
    {
        base.Enabled();
        loadingTxt.Say(ToKidMode ? "1313" : "1314");
    }

    private IEnumerator DoTaskHere()
    {
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.HOME);
        var toKidMode = ToKidMode;
        var loader = LazyConfigLoader.Instance;
        if (toKidMode)
        {
            loader.SwitchToKidMode();
        }
        else
        {
            loader.NextLazyParseConfig += PlayerDataService.Instance.ArrangeSongBasedOnData;
            loader.SwitchToNormalMode();
        }
        yield return Wait.Seconds(0.25f);
        LazyConfigLoader.IsStartLazyLoading = true;
        while (LazyConfigLoader.IsStartLazyLoading) yield return null;

        PlaySongPreviewManager.Instance.StopPreview();
        var last = Time.RealNow + LongestWait;
        while (!TroveHelper.Instance.FilterFinished && Time.RealNow < last) yield return null;
        KidModeController.HasKidSongs = toKidMode;
        MessageBus.Annouce(MessageBusType.SwitchGameMode);
        yield return Wait.Seconds(0.15f);
        PlaySongPreviewManager.Instance.PlayFirstSongAsPreview();
        yield return Wait.Seconds(0.2f);
        MessageBus.Annouce(MessageBusType.ClearStateDiscovery);
        if (toKidMode) ConfigManager.Instance.configSongPack?.RefreshAllPacks();
        OnClose();
        if (toKidMode) KidModeController.HandleShowAuthentication();
    }

    [Template(InfoPrefabs.path + nameof(SwitchModePopup))]
    private static void Build(Node node) => node.Add<SwitchModePopup>(view =>
    {
        var page = Page.Build(node, mood: "lagoon");
        page.Room.AddPart<Spinner>().At(Anchor.Middle, 0, 80);
        view.loadingTxt = page.Room.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -60, 900, 120).AddWords("1313", TypeScale.Title.Centred());
    });
}
