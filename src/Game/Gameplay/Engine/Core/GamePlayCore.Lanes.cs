using Game.Charts;

namespace Game.Gameplay.Engine;

// Which lane a tile takes. Without a word from the chart tiles take turns between even and odd lanes, and the two voices of a
// companion passage keep to a half each.
public sealed partial class GamePlayCore
{
    private const int None = -1;

    /// <summary>From this pitch on a companion note belongs to the main voice.</summary>
    private const int MainVoice = 96;

    /// <summary>Notes closer than this part of a tile must fit each other's lanes.</summary>
    private const float Near = 0.75f;

    private int previousLanes = None;
    private int prevCompLaneMain = None, prevCompLaneSupport = None;

    /// <summary>Chance in lanes; a test gives its own.</summary>
    internal Random Dice { get; set; } = new();

    private static int Opposite(int lane) => lane is >= 0 and < MAX_LANE ? (lane + 2) % MAX_LANE : 0;

    private static int Partner(int lane) => lane is >= 0 and < MAX_LANE ? lane ^ 1 : 0;

    private static bool IsDual(NoteData? note) => note?.type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi or NoteDataType.Dual_Slide
        or NoteDataType.Dual_Multi_Sfx or NoteDataType.Red_Tile_Dual_Single or NoteDataType.Red_Tile_Dual_Multi;

    private static bool IsSlide(NoteData note) => note.type is NoteDataType.Slide or NoteDataType.Dual_Slide;

    internal static bool IsSupportVoice(NoteData? note) => note is { inCompanionPhase: true, nodeID: < MainVoice };

    /// <summary>Ticks from the end of one note to the start of another.</summary>
    private static int Gap(NoteData first, NoteData second) => second.midiTimeOn - (first.midiTimeOn + first.midiDuration);

    private static float NearTicks => Near * MidiGeneratorNew.tickPerTile;

    private int ChooseLane(TileBase tile, NoteData note)
    {
        var lane = note.laneIndex;
        if (!note.forceLanePos)
        {
            var next = indexCurrentNote < curListNote!.Count ? curListNote[indexCurrentNote] : null;
            lane = GetLaneForTile(tile, activeTiles.Count > 0 ? activeTiles[^1] : null, next);
            if (lane >= MAX_LANE)
            {
                tile.lane = lane -= MAX_LANE;
                RemapLaneBeforeThisTile(tile);
            }
            else if (note.type == NoteDataType.Slide)
            {
                ReshapeSliderTile(tile, lane);
            }
        }
        else if (note.inCompanionPhase)
        {
            if (IsSupportVoice(note)) prevCompLaneSupport = lane;
            else prevCompLaneMain = lane;
        }
        else
        {
            prevCompLaneMain = prevCompLaneSupport = None;
            if (lane == previousLanes)
            {
                tile.lane = lane;
                RemapLaneBeforeThisTile(tile);
            }
            previousLanes = lane;
        }
        return lane;
    }

    /// <returns>A lane, or a lane + 4 when the tiles before must make way for it.</returns>
    internal int GetLaneForTile(TileBase? tile, TileBase? previous, NoteData? next)
    {
        if (tile?.noteData is not { } note) return 0;
        if (previous?.noteData is not { } before) return previousLanes = FirstLane(note);
        if (note.type == NoteDataType.Big_Tile) return previousLanes = note.laneIndex;
        if (next is { forceLanePos: true } && Gap(note, next) < NearTicks)
        {
            var lane = note.laneIndex;
            if (IsDual(next) && next.laneIndex % 2 == lane % 2) lane = (next.laneIndex + 1) % MAX_LANE;
            return lane + MAX_LANE;
        }

        if (note.inCompanionPhase)
        {
            if (!before.inCompanionPhase || !IsSupportVoice(next) || prevCompLaneSupport < 0) return CheckLaneForCompanion(tile, IsDual(before));
            var inner = prevCompLaneSupport <= 1 ? 1 : 2;
            if (IsSlide(note)) tile.endSliderLane = inner == 1 ? 0 : 3;
            prevCompLaneMain = IsSlide(note) ? tile.endSliderLane : inner;
            return inner;
        }
        if (before.inCompanionPhase) return previousLanes = LaneAfterCompanions();
        return previousLanes = IsSlide(before) ? LaneAfterSlide(previous, IsDual(before) || IsDual(note)) : OtherParity(previousLanes);
    }

    private int FirstLane(NoteData note)
    {
        if (!note.inCompanionPhase) return Dice.Next(MAX_LANE);
        return IsSupportVoice(note) ? prevCompLaneSupport = 0 : prevCompLaneMain = RandomLane(2, 3);
    }

    private int LaneAfterCompanions()
    {
        var lane = prevCompLaneSupport == 0 ? (prevCompLaneMain == 2 ? 3 : 2) : (prevCompLaneMain == 0 ? 1 : 0);
        prevCompLaneMain = prevCompLaneSupport = None;
        return lane;
    }

    private int LaneAfterSlide(TileBase slide, bool isDual)
    {
        var end = slide.GetCorrectEndLane();
        if (isDual) return (end + 1) % MAX_LANE;
        return end <= 1 ? RandomLane(2, 3) : RandomLane(0, 1);
    }

    private int OtherParity(int lane) => lane switch
    {
        0 or 2 => RandomLane(1, 3),
        1 or 3 => RandomLane(0, 2),
        _ => 0,
    };

    private int CheckLaneForCompanion(TileBase tile, bool isAfterDual)
    {
        var (support, main, last) = (prevCompLaneSupport, prevCompLaneMain, previousLanes);
        var isSlide = IsSlide(tile.noteData!);
        if (IsSupportVoice(tile.noteData))
        {
            var outer = main >= 0 ? (main <= 1 ? 3 : 0)
                : isAfterDual ? (last is 0 or 2 ? 3 : 0)
                : last switch { 0 => 3, 3 => 0, _ => RandomLane(0, 3) };
            if (isSlide) tile.endSliderLane = outer != 0 ? 2 : 1;
            prevCompLaneSupport = isSlide ? tile.endSliderLane : outer;
            return outer;
        }

        var lane = support switch
        {
            < 0 when main >= 0 => Partner(main),
            < 0 when isAfterDual => last switch { 0 or 2 => 1, 1 or 3 => 2, _ => 0 },
            < 0 => last switch { 1 or 2 => RandomLane(0, 3), 0 => 1, 3 => 2, _ => 0 },
            <= 1 when main >= 0 => InUpperHalf(main),
            <= 1 when isAfterDual => last switch { 0 or 2 => 3, 1 or 3 => 2, _ => 0 },
            <= 1 => InUpperHalf(last),
            _ when main >= 0 => InLowerHalf(main),
            _ when isAfterDual => last is 0 or 2 ? 1 : 0,
            _ => InLowerHalf(last),
        };
        if (isSlide) tile.endSliderLane = Partner(lane);
        prevCompLaneMain = isSlide ? tile.endSliderLane : lane;
        return lane;
    }

    private int InUpperHalf(int last) => last switch { 0 or 1 => RandomLane(2, 3), 2 => 3, 3 => 2, _ => 0 };

    private int InLowerHalf(int last) => last switch { 2 or 3 => RandomLane(0, 1), 0 => 1, _ => 0 };

    private int RandomLane(int first, int second) => Dice.Next(2) == 0 ? first : second;
}
