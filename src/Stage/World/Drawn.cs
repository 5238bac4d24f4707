using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.World;

/// <summary>Something seen in the world through its cameras.</summary>
/// <remarks>What is drawn over what: the sorting layer decides, then the order, then the distance (a smaller Z is nearer), then the place in the tree.</remarks>
public abstract class Drawn : Component
{
    /// <summary>Once is enough: where one thing misses a camera, all do.</summary>
    private static bool isMissingTold;

    private string layer = SortingLayers.Default;
    private int layerRank = SortingLayers.RankOf(SortingLayers.Default);
    private int placeSeen = -1, shapeSeen;
    private Rect bounds;
    private int shapeVersion;

    /// <summary>The name of a sorting layer, see <see cref="SortingLayers"/>.</summary>
    public string Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layerRank = SortingLayers.RankOf(value);
            layer = value;
        }
    }

    /// <summary>Within the layer, higher ones are drawn over lower ones.</summary>
    public int Order { get; set; }

    /// <summary>Whether a <see cref="SpriteMask"/> cuts it.</summary>
    public MaskUse Mask { get; set; }

    /// <summary>The upright area that it covers in the world.</summary>
    public Rect Bounds
    {
        get
        {
            // Most things stand still or only move, so their area is worth keeping.
            // Asked first: some build their shape when asked for its version.
            var shape = ShapeVersion;
            if (placeSeen != Node.PlaceVersion || shapeSeen != shape)
            {
                bounds = MeasureBounds();
                (placeSeen, shapeSeen) = (Node.PlaceVersion, shape);
            }
            return bounds;
        }
    }

    internal int TreeOrder;

    /// <summary>The camera that alone sees it, see <see cref="Camera2D.Root"/>.</summary>
    internal Camera2D? SeenBy;

    internal ulong SortKey
    {
        get
        {
            // Floats turned so that they sort as whole numbers; the farthest first.
            var z = BitConverter.SingleToInt32Bits(-Node.Position.Z + 0f);
            var depth = (uint)(z < 0 ? ~z : z | int.MinValue);
            return (ulong)layerRank << 56 | (ulong)(uint)(Order + 0x800000 & 0xffffff) << 32 | depth;
        }
    }

    protected override void Enabled() => DrawList.Add(this);

    protected override void Started()
    {
        if (Camera2D.All.Count > 0 || isMissingTold) return;
        isMissingTold = true;
        Log.Warning("world", $"{this} is not seen: there is no camera.");
    }

    protected override void Disabled() => DrawList.Remove(this);

    /// <summary>Draws itself; <paramref name="view"/> leads from the world to the screen.</summary>
    protected internal abstract void Draw(Painter painter, in Matrix3x2 view);

    protected abstract Rect MeasureBounds();

    /// <summary>Changes whenever the area has to be measured anew for another reason than the node's place.</summary>
    protected virtual int ShapeVersion => shapeVersion;

    protected void BoundsChanged() => shapeVersion++;
}
