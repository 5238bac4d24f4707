using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Gameplay;

public sealed class TileSetChoiceTests
{
    [Fact]
    public void Choosing_a_tile_set_puts_its_start_tile_on_the_lane_and_scrolls_to_it()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        var scene = rig.Scene;
        BuildStrip(scene);
        scene.tileSets = [Named("DEFAULT"), Named("second"), Named("third"), Named("fourth")];
        scene.tileSets[1].tileLose = null;

        scene.ShowTileSetSelection();
        rig.Seconds(0.6);
        var items = scene.contentSelection!.GetAllBelow<TileSetItem>().FindAll(static item => item.Node.IsOn);
        items.Select(static item => item._tileSet?.name).ShouldBe(["DEFAULT", null, "third", "fourth"]);
        items.Select(static item => item.imgSelected.IsOn).ShouldBe([true, false, false, false]);

        var (before, lane) = (scene.startTile!, scene.startTile!.lane);
        items[1].OnClick_Item();
        scene.startTile.ShouldBe(before, "a set without all its parts cannot be chosen");
        items[3].OnClick_Item();
        rig.Seconds(0.6);
        scene.startTile.ShouldBe(items[3]._tileSet!.tileStart);
        (scene.startTile!.Node.IsVisible, scene.startTile.lane, before.Node.IsOn).ShouldBe((true, lane, false));
        items.Select(static item => item.imgSelected.IsOn).ShouldBe([false, false, false, true]);
        scene.panelSelectTileScrollRect!.Offset.X.ShouldBe(scene.panelSelectTileScrollRect.End.X, 1);
        rig.Start();
    }

    private static TileSet Named(string name)
    {
        var tileSet = DefaultTileSet.Create();
        tileSet.name = name;
        tileSet.tileStart ??= Templates.Create(nameof(TileStart)).Get<TileStart>();
        return tileSet;
    }

    private static void BuildStrip(GamePlaySceneController scene)
    {
        var canvas = new Node("Strip", scene.Node).Add<Canvas>();
        scene.panelSelectTileSet = canvas.Node;
        var view = canvas.Node.AddBox("View").Place(Anchor.Top, 0, -600, 600, 200).Node.Add<ScrollView>(static it => (it.Horizontal, it.Vertical) = (true, false));
        scene.panelSelectTileScrollRect = view;
        view.Content.Size = new Vector2(1600, 200);
        scene.contentSelection = view.Content.Node;
        scene.contentSelection.Add<HorizontalLayout>();

        var template = new Node("Item");
        template.Box().Size = new Vector2(400, 200);
        scene.tileSetItem = template.Add<TileSetItem>(it =>
            (it.icon, it.imgSelected) = (template.AddBox("Icon").Node.Add<Image>(), template.AddBox("Chosen").Node.Add<Image>()));
    }
}
