using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>The oldest note to be held.</summary>
public sealed class NoteMulti : NoteMultiSyncOp3
{
    [Template(nameof(NoteMulti))]
    private static void Build(Node node) => NoteLook.Hold(node.Add<NoteMulti>(), "tiles/long-skin-lilac");
}
