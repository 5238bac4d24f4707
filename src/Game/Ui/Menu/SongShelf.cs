using System.Numerics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Home as long as there is no map: all songs in a list, each a tap away.</summary>
public sealed class SongShelf : SSController
{
    private RecyclingList list = null!;

    private static List<ConfigSongDataItem> Songs => ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? [];

    public override void OnSet(object? data)
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.home;
        list.Count = Songs.Count;
    }

    public override void OnKeyBack() => SceneManager.Instance.QuitGame();

    [SceneTemplate(nameof(Scenes.MergeSceneUI_3))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<SongShelf>(scene);
        var page = new Node("Canvas", root).Add<Canvas>().Node;
        page.AddBox("Sky").Fill().AddArt("stage/night");
        page.AddBox("Shade").Fill().AddArt("stage/shade", Tint.FromRgb(0x0A0D3A));
        page.AddBox("Name").PlaceMiddle(Anchor.Top, 0, -130, 620, 150).AddArt("brand/wordmark").PreserveAspect = true;

        var view = page.AddBox("Songs").Fill(40, 0, 40, 250);
        view.Node.Add<Mask>();
        var list = view.Node.Add<RecyclingList>();
        (list.Spacing, list.Padding) = (new Vector2(20), new Border(0, 60, 0, 10));
        list.Kind = new RowKind(SongShelfRow.Height, SongShelfRow.Build, static (row, index) => row.Get<SongShelfRow>()!.Show(Songs[index]));
        root.Get<SongShelf>()!.list = list;
    }
}
