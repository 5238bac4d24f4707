using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>The oldest note to be tapped. Lessons let the first tap be tried on one, outside the lanes.</summary>
public class NoteSimple : NoteSimpleSyncOp3
{
    [Template(nameof(NoteSimple))]
    private static void Build(Node node) => NoteLook.Tap(node.Add<NoteSimple>(), "tiles/short-lilac");
}
