using Game.Charts;

namespace Game.Gameplay.Engine;

// What becomes of the tiles when the line moves: those on the screen stay, those above it follow.
public sealed partial class ChangeSyncLineBaseOnTouch
{
    /// <summary>Tiles that stay this close to their places have not moved. They may overlap as they did before, and none is taken out.</summary>
    private const float Still = 0.05f;

    private readonly List<TileBase> tilesToBeMoved = [];
    private readonly List<TileBase> companions = [];
    private TileBase? lastSeen;
    private float highest;
    private bool hasRemoved;

    /// <summary>Moves the line to a height, as far as it may go.</summary>
    /// <param name="tileSync">The tile that was pressed there.</param>
    public void ChangeSyncLine(float y, TileBase? tileSync)
    {
        if (gamePlay == null || endPos == null) return;
        y = ClampMoveSyncLine(y);
        LogV2.Log($"ChangeSyncLine: {y}");
        var up = y - endPos.Position.Y;
        endPos.Position = endPos.Position with { Y = y };
        UpdatePerfectLine(endPos.LocalPosition.Y);
        if (Math.Abs(up) < Still) return;

        SortTiles(tileSync);
        foreach (var tile in tilesToBeMoved)
            if (!Shift(tile, up)) Remove(tile);
            else Settle(tile);
        StretchCompanions(up);
        tilesToBeMoved.Clear();
    }

    /// <summary>The song goes on from this tile: all that are not yet seen take the places that their times give them.</summary>
    public void ChangeSyncLineFirstTileOrDeadAtTile(TileBase? firstTile)
    {
        if (gamePlay == null || firstTile?.noteData == null) return;
        LogV2.Log("ChangeSyncLineFirstNote");
        SortTiles(firstTile);
        var shift = 0f;
        foreach (var tile in tilesToBeMoved)
        {
            if (tile.isHit || GamePlayCore.IsRed(tile)) continue;
            var way = gamePlay.Scroll.Between(firstTile.noteData.timeAppearScaleApplied / gamePlay.CurrentScale,
                tile.noteData!.timeAppearScaleApplied / gamePlay.CurrentScale);
            var target = gamePlay.syncLine!.Position.Y - 0.5f * gamePlay.tileSizeY + (float)way;
            if (target < highest && Math.Abs(target - tile.Node.Position.Y) > Still)
            {
                LogV2.Log("Bỏ nốt này vì lấn xuống note trước");
                Remove(tile);
                continue;
            }
            shift = target - tile.Node.Position.Y;
            gamePlay.OnSetNewPosForSync(tile, target);
            Settle(tile);
        }
        StretchCompanions(shift);
        tilesToBeMoved.Clear();
    }

    /// <summary>Takes a tile out that shares its lane with the one before.</summary>
    public bool RemoveTileForMusicalization(TileBase temp, TileBase tileBefore)
    {
        var type = tileBefore.noteData?.type;
        var before = type is NoteDataType.Slide or NoteDataType.Dual_Slide ? tileBefore.endSliderLane : tileBefore.lane;
        var isSame = type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi or NoteDataType.Dual_Slide
            ? before % 2 == temp.lane % 2 : before == temp.lane;
        if (isSame) gamePlay!.RemoveTileForSync(temp);
        return isSame;
    }

    public bool CanResetLane(TileBase tile, TileBase? tileBefore) =>
        tileBefore == null || tile.dual_tile != tileBefore || Math.Abs(tile.lane - tileBefore.lane) != 2;

    /// <summary>Parts the tiles above the screen from those that are seen, and notes how high these reach.</summary>
    private void SortTiles(TileBase? pressed)
    {
        tilesToBeMoved.Clear();
        companions.Clear();
        hasRemoved = false;
        lastSeen = pressed;
        var edge = gamePlay!.top?.Position.Y ?? float.MaxValue;
        highest = edge;
        foreach (var tile in gamePlay.activeTiles)
        {
            if (tile.Node.Position.Y > edge)
            {
                tilesToBeMoved.Add(tile);
            }
            else if (GamePlayCore.IsSupportVoice(tile.noteData))
            {
                companions.Add(tile);
            }
            else
            {
                lastSeen = tile;
                highest = Math.Max(highest, tile.GetYTop());
            }
        }
    }

    /// <returns>Whether the tile still has a place.</returns>
    private bool Shift(TileBase tile, float up)
    {
        var length = tile.ContentSize.Y;
        if (length <= tile.tileSizeY)
        {
            gamePlay!.OnChangePosForSync(tile, up);
            return tile.Node.Position.Y >= highest;
        }

        // A long tile may lose its beginning, so that its end comes when it should.
        var room = tile.Node.Position.Y - highest;
        if (up > 0 || up + room >= 0)
        {
            gamePlay!.OnChangePosForSync(tile, up);
            return true;
        }
        gamePlay!.OnChangePosForSync(tile, -room);
        var left = up + room + length;
        if (left < gamePlay.tileSizeY) return false;
        tile.SetNewLength(left);
        return true;
    }

    private void Remove(TileBase tile)
    {
        gamePlay!.RemoveTileForSync(tile);
        hasRemoved = true;
    }

    /// <summary>Once a tile is gone, those after it take turns anew.</summary>
    private void Settle(TileBase tile)
    {
        if (hasRemoved && lastSeen != null)
        {
            if (gamePlay!.useMusicalization)
            {
                if (gamePlay.removeTileSameLane && RemoveTileForMusicalization(tile, lastSeen)) return;
            }
            else if (CanResetLane(tile, lastSeen))
            {
                gamePlay.SetNewLaneForTile(tile, lastSeen);
            }
        }
        lastSeen = tile;
    }

    /// <summary>Accompanying tiles that reach beyond the screen keep their ends in time.</summary>
    private void StretchCompanions(float up)
    {
        var edge = gamePlay!.top?.Position.Y ?? float.MaxValue;
        foreach (var tile in companions)
        {
            var (y, length) = (tile.Node.Position.Y, tile.ContentSize.Y);
            if (y + length <= edge) continue;
            tile.SetNewLength(up <= 0 ? Math.Max(up + length, edge - y) : up + length);
        }
    }
}
