using System.Numerics;
using Game.Charts;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>One note on the lanes. It stands still in the world while the camera passes it, and comes from a pool.</summary>
/// <remarks>
/// The operations that a kind of tile may override stand in the order in which a tile lives: here its set-up and place,
/// in TileBase.Presses.cs what fingers do to it, in TileBase.Looks.cs what the song does to its looks.
/// </remarks>
public abstract partial class TileBase : Component
{
    private static readonly Action<TileBase, Vector2> nobody = static (_, _) => { };

    /// <summary>The camera that scrolls along the lanes.</summary>
    public static Camera2D? CurrentCamera;

    // What the tile tells the engine, which wires all five whenever it takes the tile from the pool.
    public Action<TileBase, Vector2> OnTileHit_PointerDown = nobody;
    public Action<TileBase, Vector2> OnTileHit_PointerUp = nobody;
    public Action<TileBase> OnTileHit_Completed = static _ => { };
    public Action<TileBase, Vector2> OnTileHit_Wrong = nobody;
    public Action<TileBase, Vector2> OnShieldHit = nobody;

    /// <summary>Knows whose turn it is; without one every press counts.</summary>
    public ICheckHitTile? checkHitTileCustomLogic;

    // Parts that the template brings; all but the sprite may be missing.
    public SpriteRenderer? sprite;
    public Node? effFeverMode;
    public SpriteRenderer? feverSprite;
    public Node? endHitEffect;

    /// <summary>Where a finger reaches the tile. Its size is given in units of the world, whatever the scale of its node.</summary>
    public BoxCollider? hit_box;

    public NoteData? noteData;
    public int globalIndex;
    public int lane;
    public int endSliderLane = -1;
    public TileBase? dual_tile;

    public float startX;
    public float startY;
    public float tileSizeX;
    public float tileSizeY;

    /// <summary>Units a second at which the lanes run under this tile, from its first moment to its last.</summary>
    public float cameraSpeed;
    public float currentScale = 1;

    public bool reachedSync;
    public bool reachedSyncThisFrame;
    public bool isHit;
    public bool isShieldHit;

    /// <summary>The first press decides it, for all presses that the tile takes.</summary>
    public HitPrecision grade = HitPrecision.NONE;

    /// <summary>Points for holding it to its end.</summary>
    public int bonus;

    /// <summary>Its node stands for the engine's line.</summary>
    protected Node? syncPos;

    /// <summary>Width and full drawn length.</summary>
    protected Vector2 contentSize;

    private Vector2 hit_offset_cache;

    public Node trans => Node;

    /// <summary>The lanes that it covers, counted from its own to the right.</summary>
    public virtual int LanesWide => 1;

    /// <summary>Nothing is left to do on it.</summary>
    public virtual bool IsPlayedOut => isHit;

    public Vector2 ContentSize => contentSize;

    /// <summary>Just this tile, as the pool hands it out.</summary>
    internal IReadOnlyList<TileBase> Alone { get; private set; } = [];

    protected override void Created()
    {
        Alone = [this];
        Node.Position = default;
        if (hit_box == null && sprite != null)
        {
            hit_box = sprite.Get<BoxCollider>();
            if (hit_box != null) hit_box.IsOn = !GMTool.useTouchAssistant;
        }
        if (hit_box != null) hit_offset_cache = hit_box.Offset;
        ListenToFever();
    }

    /// <summary>Gets the tile ready for a note. Each kind puts its node in place; <see cref="lane"/> is set before.</summary>
    public virtual void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        this.startX = startX;
        this.startY = startY;
        this.cameraSpeed = cameraSpeed;
        this.currentScale = currentScale;
        this.syncPos = syncPos;
        noteData = note;
        tileSizeX = sizeX;
        tileSizeY = sizeY;
        globalIndex = index;
        reachedSync = reachedSyncThisFrame = false;
        isHit = isShieldHit = false;
        grade = HitPrecision.NONE;
        dual_tile = null;
        contentSize = new Vector2(sizeX, sizeY);
        bonus = 0;
        if (endHitEffect != null) endHitEffect.IsOn = false;
        ResetFeverLook();
        SetTouchOrder(-index);
    }

    public virtual void SetEnableHitbox(bool enable)
    {
        if (hit_box != null) hit_box.IsOn = enable;
    }

    public virtual void SetBoxSize(float sizeX, float sizeY, float offsetY)
    {
        if (hit_box == null) return;
        var scale = hit_box.Node.WorldScale;
        if (scale.X == 0 || scale.Y == 0) return;
        hit_box.Size = new Vector2(sizeX / scale.X, sizeY / scale.Y);
        hit_box.Offset = new Vector2(hit_offset_cache.X, offsetY / scale.Y);
        DrawDebugLine();
    }

    public virtual bool IsInsideBox(Vector2 point)
    {
        if (hit_box == null) return false;
        var area = hit_box.Bounds;
        var place = Node.Position;
        return Math.Abs(point.X - place.X) <= area.Width / 2 && point.Y <= place.Y + area.Height;
    }

    public virtual void SetLane(int newLane) => lane = newLane;

    /// <summary>Notices the frame in which the tile comes to the line.</summary>
    public virtual void UpdatePosition(float deltaTime, float currentCameraSpeed)
    {
        if (reachedSync)
        {
            reachedSyncThisFrame = false;
            return;
        }
        if (syncPos != null && Node.Position.Y <= syncPos.Position.Y - 0.25f * tileSizeY)
            reachedSync = reachedSyncThisFrame = true;
    }

    public virtual void SetSize(float sizeX, float sizeY)
    {
        tileSizeX = sizeX;
        tileSizeY = sizeY;
    }

    /// <summary>Nothing of the tile is on the screen any more.</summary>
    public virtual bool IsTotallyOutOfScreen(float bottomY) => Node.Position.Y < bottomY;

    /// <summary>The part that starts a hit has left the screen.</summary>
    public virtual bool IsTouchableAreaOutOfScreen(float bottomY) => Node.Position.Y < bottomY;

    /// <summary>A press at this height is meant for the tile, in whichever lane it lands.</summary>
    public abstract bool IsYInsideTouchableRange(Vector2 point);

    public abstract float GetYTop();

    public abstract Vector2 GetSizeRender();

    /// <summary>How much of the hit is done, 0 to 1.</summary>
    public abstract float GetCompletePercent();

    /// <summary>The tile goes back to its pool.</summary>
    public virtual void OnUnused() { }

    public virtual void SetNewLength(float length) { }

    /// <summary>Where the tail's bonus is written, from the middle of the tile.</summary>
    public virtual float GetPosXofTail() => 0;

    public virtual void UpdateLanePos(int lane, float startX)
    {
        this.lane = lane;
        this.startX = startX;
        var place = Node.Position;
        Node.Position = place with { X = startX };
    }

    /// <summary>The lane in which the tile ends.</summary>
    public virtual int GetCorrectEndLane() => lane;

    public bool IsLongSfxNote() => noteData?.type is NoteDataType.Multi_Sfx or NoteDataType.Dual_Multi_Sfx;
}
