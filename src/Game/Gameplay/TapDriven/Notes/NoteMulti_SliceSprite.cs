using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>A note to be held whose pictures keep their ends, however long it is.</summary>
public sealed class NoteMulti_SliceSprite : NoteMultiSyncOp3
{
    [Template(nameof(NoteMulti_SliceSprite))]
    private static void Build(Node node) => NoteLook.Hold(node.Add<NoteMulti_SliceSprite>(), "tiles/long-skin");
}
