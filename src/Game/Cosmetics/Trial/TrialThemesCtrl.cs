using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Lets the player try a song of a pack, and offers the pack when the time is up or the run is lost.</summary>
public class TrialThemesCtrl : Component
{
    /// <summary>Seconds of the song, for one that belongs to no pack.</summary>
    private const float UsualTime = 30;

    private GamePlayCore? engine;
    private TrialContent content = null!;
    private bool isListening, clicked;

    /// <summary>The pack of the last trial.</summary>
    public ConfigSongPackItem? dataPack { get; private set; }

    /// <summary>In seconds of the song.</summary>
    public float trialTime { get; private set; } = UsualTime;

    /// <summary>The pack is offered.</summary>
    public bool IsOffering => content.Node.IsOn;

    /// <param name="engine">Without it somebody else watches the time, and calls <see cref="LoadTrialBaner"/>.</param>
    public static TrialThemesCtrl Build(Node root, int order, GamePlayCore? engine) => new Node("Trial", root) { IsOn = false }.Add<TrialThemesCtrl>(trial =>
    {
        trial.engine = engine;
        trial.Node.Add<Canvas>().Order = order;
        trial.content = TrialContent.Build(trial.Node.AddBox("Offer").Fill(), trial);
    });

    public void ActiveTrialTheme()
    {
        Node.IsOn = true;
        var song = GlobalService.Instance.CurrentSongPlay;
        // A song may be in several packs.
        dataPack = song == null ? null : SongPackSale.Tried is { } tried && tried.SongIDs.Contains(song.IdToString) ? tried : ConfigManager.Instance.configSongPack?.GetPackContanSongId(song.IdToString);
        trialTime = dataPack is { trialTime: > 0 } pack ? pack.trialTime : UsualTime;
        StopListening();
        if (engine == null) return;
        isListening = true;
        engine.OnTileHit_Completed += OnTile;
        GamePlayLoseLogic.OnGameLose += OnLose;
    }

    public void ReturnSongList()
    {
        if (clicked) return;
        clicked = true;
        SmoothSwichScene.ShowFunc(static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3));
    }

    public void BuyPack()
    {
        if (dataPack is not { } pack) return;
        if (!SongPackSale.Buy(pack, "freetrial")) return;
        Toast.Show(Words.Of("Shop.Bought", pack.ShownName), "check");
        ReturnSongList();
    }

    protected override void Disabled() => StopListening();

    private void StopListening()
    {
        if (!isListening) return;
        isListening = false;
        engine!.OnTileHit_Completed -= OnTile;
        GamePlayLoseLogic.OnGameLose -= OnLose;
    }

    private void OnTile(TileBase tile)
    {
        if (tile.noteData is not { } note || note.timeAppear < trialTime) return;
        StopListening();
        engine!.EndTrialTheme();
        engine.FadeOutMusicAndForcePause();
        ShowOffer();
    }

    private void OnLose()
    {
        StopListening();
        engine!.HideShieldGameplay();
        engine.ForcePause();
        ShowOffer();
    }

    private void ShowOffer()
    {
        if (SceneTree.Find<GamePlaySceneController>()?.GetCurTheme() is ThemeNormal theme) theme.ShowBlurBG(LoadTrialBaner);
        else LoadTrialBaner();
    }

    public void LoadTrialBaner()
    {
        if (dataPack is not { } pack)
        {
            ReturnSongList();
            return;
        }
        AnalyticsHelper.Instance.LogNormalAnalytic("Freetrial_pack_show", "SongpackID", pack.id.ToString());
        content.ShowTrialStep(pack);
    }
}
