using Game.Charts;

namespace Game.Gameplay.Engine;

// What the moving line asks of the lanes.
public sealed partial class GamePlayCore
{
    private TileBase? previousHoldTile;

    /// <summary>Remembers the first tile on the lanes that is held.</summary>
    public void OnBeforeChangeNoteFollowSyncLine()
    {
        for (var i = activeTiles.Count - 1; i > 0; i--)
            if (activeTiles[i].noteData is { type: NoteDataType.Hold }) previousHoldTile = activeTiles[i];
    }

    /// <summary>The tile lies beside the remembered one that is held.</summary>
    public bool IsInHoldTile(TileBase tile) =>
        previousHoldTile is { IsDestroyed: false } held && tile.Node.Position.Y >= held.Node.Position.Y && tile.Node.Position.Y < held.GetYTop();

    /// <summary>Another lane for a tile that has lost the one before it.</summary>
    public void SetNewLaneForTile(TileBase tile, TileBase? previous)
    {
        if (previous is not { lane: >= 0 and < MAX_LANE }) return;
        int lane;
        if (tile is SlideTile slide)
        {
            lane = GetLaneForTile(tile, null, null);
            LayPath(slide, tile.noteData?.segmentLane);
            ReshapeSliderTile(tile, lane);
            tile.SetLane(lane);
        }
        else
        {
            previousLanes = previous.lane;
            lane = GetLaneForTile(tile, previous, null) % MAX_LANE;
            tile.UpdateLanePos(lane, GetLaneX(lane));
        }
        previousLanes = lane;
        OnChangePosTileForSync(tile);
    }

    public void RemoveTileForSync(TileBase tile)
    {
        ReuseTile(tile);
        OnRemoveTileForSync(tile);
    }

    public void OnChangePosForSync(TileBase tile, float up) => OnSetNewPosForSync(tile, tile.Node.Position.Y + up);

    public void OnSetNewPosForSync(TileBase tile, float y)
    {
        var place = tile.Node.Position;
        tile.Node.Position = place with { Y = y };
        OnChangePosTileForSync(tile);
    }

    public static int GetDualLane(int lane) => Opposite(lane);

    /// <summary>A lane from one up to another, beside a tile that is held.</summary>
    public int GetLaneInHoldTile(int min, int max) => previousLanes < 0 ? Dice.Next(min, max) : Partner(previousLanes);

    /// <summary>Takes "Dual" from a note whose partner is gone.</summary>
    internal static void ForceToSingleNote(NoteData note) => note.type = note.type switch
    {
        NoteDataType.Dual_Single => NoteDataType.Single,
        NoteDataType.Dual_Multi => NoteDataType.Multi,
        NoteDataType.Dual_Slide => NoteDataType.Slide,
        NoteDataType.Dual_Multi_Sfx => NoteDataType.Multi_Sfx,
        var other => other,
    };
}
