using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>A turning wheel over everything, for whoever has to wait without a page to wait on.</summary>
public sealed class LoadingSV : SVView
{
    [Template(InfoPrefabs.path + nameof(LoadingSV))]
    private static void Build(Node node) => node.Add<LoadingSV>(static view =>
        view.Box.Fill().AddPart<Spinner>().At(Anchor.Middle, 0, 0));
}
