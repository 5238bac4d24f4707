using System.Numerics;
using Game.Charts;

namespace Game.Gameplay.Engine;

// From the next notes of the chart to tiles on the lanes.
public sealed partial class GamePlayCore
{
    /// <summary>A song's first tile is seen at least this long before it is due.</summary>
    private const float ShortestLead = 1.5f;

    /// <summary>Below this a note is only tapped.</summary>
    private const float ShortestHold = 0.01f;

    // Made once: a method that is handed over by its name would be a new object for each tile.
    private Action<TileBase, Vector2>? hitBegin, hitEnd, hitWrong, hitShield;
    private Action<TileBase>? hitFinish;

    private Vector2 LinePoint
    {
        get
        {
            var place = syncLine?.Position ?? default;
            return new Vector2(place.X, place.Y);
        }
    }

    /// <summary>Where a tile of normal height stands whose note is due at a moment of play.</summary>
    public float GetTileY(double time) =>
        (syncLine?.Position.Y ?? 0) - 0.5f * tileSizeY + (float)(scroll.Between(playTime, time) + GlideLeft);

    public int GetGlobalIndexTile() => ++indexTile;

    private void SpawnTiles()
    {
        if (curListNote == null || tileProvider == null) return;
        for (var free = MaxActiveTiles - activeTiles.Count; free > 0 && indexCurrentNote < curListNote.Count; free--)
            Spawn(curListNote[indexCurrentNote++]);
    }

    private void Spawn(NoteData note)
    {
        var time = note.timeAppearScaleApplied / CurrentScale;
        var y = GetTileY(time) + modSizeY;
        if (IsOverlapping(note, y))
        {
            Counter.tilesOverlap++;
            LogV2.Log($"Overlapped: {GetMaxYTop()} {y} {tileSizeY / 2.5f}");
            return;
        }

        var lent = tileProvider!.GetTile(note, out _);
        for (var i = 0; i < lent.Count; i++)
        {
            var tile = lent[i];
            Wire(tile);
            tile.noteData = note;
            tile.endSliderLane = note.laneSlider;
            if (tile is SlideTile slide) LayPath(slide, note.segmentLane);
            SetupTile(tile, note, ChooseLane(tile, note), y, SpeedUnder(note, time));
        }
    }

    private void SetupTile(TileBase tile, NoteData note, int lane, float y, float speed)
    {
        tile.lane = lane;
        tile.Setup(note, GetLaneX(lane), y, TileSizeXForScale, tileSizeY, speed, CurrentScale, syncLine, GetGlobalIndexTile());
        if (note.duration < ShortestHold) tile.SetBoxSize(sizeXHitBox, sizeYHitboxShort, offsetYHitboxShort);
        else tile.SetBoxSize(sizeXHitBox, sizeYHitboxLong, offsetYHitboxLong);
        tile.checkHitTileCustomLogic = this;
        OnTile_Setup(tile);
        activeTiles.Add(tile);
    }

    /// <summary>Pooled tiles serve others between two songs, so each is wired anew.</summary>
    private void Wire(TileBase tile)
    {
        tile.OnTileHit_PointerDown = hitBegin ??= OnTileHit_Begin;
        tile.OnTileHit_PointerUp = hitEnd ??= OnTileHit_End;
        tile.OnTileHit_Completed = hitFinish ??= OnTileHit_Finish;
        tile.OnTileHit_Wrong = hitWrong ??= OnTileHit_Wrong;
        tile.OnShieldHit = hitShield ??= OnShieldHit;
    }

    /// <summary>
    /// How fast the lanes run while a note is held: long tiles are as long as the way from their first moment to their last, even
    /// where a section changes in between. A big tile only stands there.
    /// </summary>
    private float SpeedUnder(NoteData note, double time)
    {
        var length = note.durationScaleApplied / CurrentScale;
        return length < ShortestHold || note.type == NoteDataType.Big_Tile
            ? GetCameraSpeed(GetCorrectSpeedByNoteTime(note.timeAppear), (float)time)
            : (float)(scroll.Between(time, time + length) / length);
    }

    /// <summary>
    /// A note that would lie on the tile before it is left out. Last notes of sections carry stars and stay; so do companions and
    /// notes of the same moment, which belong together.
    /// </summary>
    private bool IsOverlapping(NoteData note, float y) =>
        checkOverlapped && activeTiles.Count > 0 && note.noteEvent % 2 != 0 && !note.inCompanionPhase
        && activeTiles[^1].noteData!.timeAppearScaleApplied != note.timeAppearScaleApplied
        && y < GetMaxYTop() - tileSizeY / 2.5f;

    private float GetMaxYTop()
    {
        var highest = top?.Position.Y ?? float.MinValue;
        foreach (var tile in activeTiles)
            if (!IsSupportVoice(tile.noteData)) highest = Math.Max(highest, tile.GetYTop());
        return highest;
    }

    private void ReuseTile(TileBase tile)
    {
        tileProvider?.ReuseTile(tile);
        activeTiles.Remove(tile);
    }

    private void CleanUpTiles()
    {
        foreach (var tile in activeTiles)
            if (!tile.IsDestroyed) tileProvider?.ReuseTile(tile);
        activeTiles.Clear();
        previousLanes = None;
    }
}
