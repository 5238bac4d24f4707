using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>A list of all screens and pop-ups; each opens with sample data, to be looked at. The program shows it with --screens.</summary>
public sealed class ScreenPicker : SVView
{
    public const string Name = nameof(ScreenPicker);

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<ScreenPicker>(view =>
    {
        var page = Page.Build(node, Words.Plain("Screens"), view.OnClose);
        var names = ScreenSamples.Names;
        page.List.Kind = PartBoxes.Rows<Row>((row, i) => row.Show(Words.Plain(names[i])).OnClick(() => ScreenSamples.Open(names[i])));
        page.List.Count = names.Count;
    });
}
