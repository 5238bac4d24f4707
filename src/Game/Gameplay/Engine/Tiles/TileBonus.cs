using System.Numerics;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A box to be tapped that rides level with a tile, two lanes beside it.</summary>
public sealed class TileBonus : Component, IPointerDown
{
    private const float Taken = 0.2f;

    public SpriteRenderer sprite = null!;

    /// <summary>Its icon.</summary>
    public SpriteRenderer bonusSprite = null!;

    /// <summary>The tile that it belongs to, while it is in use.</summary>
    public TileBase? tileFocus;
    public bool isSetup;

    public Node tf => Node;

    public static int GetLane(int tileLane) => GamePlayCore.GetDualLane(tileLane);

    public void Setup(TileBase tile)
    {
        var engine = GamePlayCore.Instance;
        sprite.Fit(engine.tileSizeX, engine.tileSizeY);
        tileFocus = tile;
        SetLane();
        bonusSprite.Alpha = 1;
        Node.IsOn = true;
        isSetup = true;
    }

    public void SetLane()
    {
        if (tileFocus != null) Node.Position = new Vector3(GamePlayCore.Instance.GetLaneX(GetLane(tileFocus.lane)), tileFocus.Node.Position.Y, 0);
    }

    public void PointerDown(in Pointer pointer)
    {
        TileBase.GoOnAfterInterrupt();
        if (!isSetup) return;
        bonusSprite.Alpha = Taken;
        BonusTileManager.OnTileBonus_Hit?.Invoke(this);
        ResetTile();
    }

    /// <summary>The engine has put a tile elsewhere.</summary>
    public void CheckMeForChangeFos(TileBase tile)
    {
        if (IsBeside(tile)) SetLane();
    }

    /// <summary>The engine has taken a tile off the lanes.</summary>
    public void CheckMeRemove(TileBase tile)
    {
        if (IsBeside(tile)) Leave();
    }

    public void ResetTile()
    {
        isSetup = false;
        tileFocus = null;
    }

    protected override void Update()
    {
        if (isSetup && GamePlayCore.Instance is { bottom: { } edge } engine && edge.Position.Y > Node.Position.Y + engine.tileSizeX) Leave();
    }

    private bool IsBeside(TileBase tile) => isSetup && tileFocus?.globalIndex == tile.globalIndex;

    private void Leave()
    {
        ResetTile();
        Node.IsOn = false;
    }
}
