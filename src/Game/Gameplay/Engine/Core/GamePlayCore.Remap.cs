using Game.Charts;

namespace Game.Gameplay.Engine;

// Earlier tiles make way for a lane that the chart fixes.
public sealed partial class GamePlayCore
{
    /// <summary>Sends the tiles before this one back to the chart's lanes, newest first, as long as they are near and in the way.</summary>
    private void RemapLaneBeforeThisTile(TileBase tile)
    {
        var later = tile;
        for (var i = activeTiles.Count - 1; i >= 0; i--)
        {
            var earlier = activeTiles[i];
            var (note, laterNote) = (earlier.noteData!, later.noteData!);
            if (Gap(note, laterNote) > NearTicks || note.forceLanePos) return;
            if (IsSupportVoice(laterNote) && note.inCompanionPhase) continue;

            var end = IsSlide(note) ? earlier.GetCorrectEndLane() : earlier.lane;
            var isInTheWay = IsDual(note) || IsDual(laterNote) ? end % 2 == later.lane % 2 : end == later.lane;
            if (!isInTheWay) return;

            ReturnToChartLane(earlier, note);
            later = earlier;
            if (!IsDual(note) || i == 0) continue;
            // The other half of the pair.
            var other = activeTiles[--i];
            other.UpdateLanePos(Opposite(earlier.lane), GetLaneX(Opposite(earlier.lane)));
        }
    }

    private void ReturnToChartLane(TileBase tile, NoteData note)
    {
        tile.lane = note.laneIndex;
        tile.endSliderLane = note.laneSlider;
        if (tile is SlideTile slide) LayPath(slide, note.segmentLane);
        tile.UpdateLanePos(note.laneIndex, GetLaneX(note.laneIndex));
    }

    /// <summary>Starts a slide's path at another lane. A step that would leave the lanes goes the other way.</summary>
    private static void ReshapeSliderTile(TileBase tile, int lane)
    {
        if (tile is not SlideTile { noteData: { } note } slide) return;
        var path = slide.intSegLane;
        for (var i = 0; i < path.Count; i++)
        {
            var step = path[i] - note.laneIndex;
            path[i] = lane + step is >= 0 and < MAX_LANE ? lane + step : Math.Clamp(lane - step, 0, MAX_LANE - 1);
        }
        tile.lane = lane;
        tile.endSliderLane = path.Count > 0 ? path[^1] : lane;
    }

    private static void LayPath(SlideTile slide, List<int>? lanes)
    {
        slide.intSegLane.Clear();
        if (lanes != null) slide.intSegLane.AddRange(lanes);
    }
}
