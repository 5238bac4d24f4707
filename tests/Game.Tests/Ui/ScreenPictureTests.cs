using Game.App;
using Game.Config;
using Game.Core;
using Game.DevTools;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

/// <summary>One picture of each kind of screen: whoever changes a part sees here what it does to the others.</summary>
public sealed class ScreenPictureTests
{
    private const double StartAt = 40;

    [Fact]
    public void Parts()
    {
        using var screen = new ScreenStage();
        SceneTree.Load(PartsScene.Name, replaceOthers: true);
        screen.Game.Until(() => SceneTree.Find<PartsScene>() != null, "the parts");
        SceneTree.Find<PartsScene>()!.Show(2);
        screen.Game.Seconds(1);
        screen.Check("screens/parts");
    }

    [Fact]
    public void Home_and_a_pop_up_over_it()
    {
        using var screen = new ScreenStage();
        // Songs come and go in the catalogue.
        ConfigManager.Instance.configSongData!.GetAllSongInRecord().RemoveAll(static song => song.id > 2);
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        screen.Game.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
        screen.Game.Await(static () => SceneTree.Find<MapPageItem>()?.Node.FindBelow("Picture")!.Get<Image>()!.Sprite != null, "the place of the map");
        // Tabs and buttons come with the panels that are built.
        foreach (var name in new[] { "Tabs", "Side" }) SceneTree.Find<MergeSceneUI_3>()!.Node.FindBelow(name)!.IsOn = false;
        // The next song breathes with the clock.
        screen.Game.Seconds(StartAt - Time.Now);
        screen.Check("screens/home");
        SceneManager.Instance.QuitGame();
        screen.Game.Seconds(1);
        screen.Check("screens/pop-up");
    }

    [Fact]
    public void A_song_from_its_start_over_a_loss_to_its_result()
    {
        using var screen = new ScreenStage();
        var game = screen.Game;
        game.Open(SceneRig.Song(1));
        // Tiles have one of several looks, by chance.
        var looks = SceneTree.Find<TileProvider>()!;
        (looks.spriteRandomShortTile, looks.spriteRandomLongTile) = ([looks.spriteRandomShortTile[0]], [looks.spriteRandomLongTile[0]]);
        game.Scene.startTile!.sprite!.Sprite = looks.spriteRandomShortTile[0];
        // Lights breathe with the clock, and loading takes as long as it takes.
        game.Seconds(StartAt - Time.Now);
        // Places come with the table of looks.
        game.Scene.themeShop!.Hide();
        screen.Check("screens/start");

        game.Start();
        // Presents lie on some of the tiles, by chance.
        SceneTree.Find<BonusTileManager>()!.cacheIndexRandom.Clear();
        game.Until(() => SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false) != null, "the offer", 60);
        game.Seconds(2.5);
        screen.Check("screens/loss");

        Counter.star = 2;
        // This player knows what badges are.
        PlayerDataService.Instance.isOnBoardBadgeDone = true;
        SceneTree.Find<ContinuePopUpAB_Apr1>()!.FinishGame();
        game.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result", 30);
        game.Seconds(4);
        // It turns without end.
        SceneTree.Find<ResultSceneController>()!.burst.Node.IsOn = false;
        screen.Check("screens/result");
    }
}
