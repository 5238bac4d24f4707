using Game.Charts;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>A red tile as long as its note.</summary>
public sealed class TileLongRed : TileRed
{
    public float currentLength;

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        SetNewLength((note?.durationScaleApplied ?? 0) * cameraSpeed / currentScale);
    }

    public override void SetNewLength(float length)
    {
        contentSize.Y = length;
        SetLengthSpriteLong(length);
    }

    /// <summary>All of the tile can be pressed.</summary>
    public void SetLengthSpriteLong(float length)
    {
        currentLength = length;
        sprite!.Fit(tileSizeX, length);
        if (hit_box == null) return;
        hit_box.Size = hit_box.Size with { Y = length };
        hit_box.Offset = hit_box.Offset with { Y = length / 2 };
    }

    /// <summary>The engine measures for tiles that are pressed on their heads; this one breaks wherever it is touched.</summary>
    public override void SetBoxSize(float sizeX, float sizeY, float offsetY) =>
        base.SetBoxSize(sizeX, Math.Max(sizeY, currentLength), Math.Max(offsetY, currentLength / 2));

    [Template(nameof(TileLongRed))]
    private static void Build(Node node) => BuildParts(node.Add<TileLongRed>(), "tiles/red-long");
}
