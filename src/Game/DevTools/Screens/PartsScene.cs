using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Every part of the look in every state, to be looked at and to keep pictures of. The program shows it with --parts.</summary>
public sealed partial class PartsScene : Component
{
    public const string Name = "Parts";

    private static readonly (string Title, Action<Page> Fill)[] groups =
        [("Cards", Cards), ("Rows", Rows), ("Marks", Marks), ("Notes", Notes)];

    /// <summary>How many pages there are, for whoever turns them.</summary>
    public static int PageCount => groups.Length;

    private Node? shown;

    public void Show(int group)
    {
        shown?.Destroy();
        shown = new Node("Group", Node);
        var canvas = shown.Add<Canvas>().Node;
        var page = Page.Build(canvas, Words.Plain("Parts"), static () => { });
        page.Header.Action("settings", static () => { });
        page.AddHead<Segments>().Show(Show, [.. groups.Select(static it => Words.Plain(it.Title))]).Mark(group);
        groups[group].Fill(page);
    }

    protected override void Created() => Show(0);

    [SceneTemplate(Name)]
    private static void Build(Node scene) => new Node(Name, scene).Add<PartsScene>();
}
