/*
 * Checks that Clone carries a note's values over, gives the copy its own segment lanes, clears the
 * tutorial flag and accepts a note without segments.
 */
using Game.Charts;

namespace Game.Tests.Charts;

public class NoteDataTests
{
    [Fact]
    public void A_copy_owns_its_segments_and_opens_no_tutorial()
    {
        var slide = new NoteData
        {
            type = NoteDataType.Slide, realDuration = 1.5f, numberOfTap = 3, tutorial2_firstNote = true,
            segmentLane = [2, 3], segmentMidi = [10, 20], segmentDurationScaled = [0.1f, 0.2f],
        };

        var copy = slide.Clone();
        // Writing through the copy exposes shared storage: with a shared list, the slide's first
        // lane would turn 0 as well.
        copy.segmentLane![0] = 0;

        slide.segmentLane.ShouldBe([2, 3]);
        copy.segmentMidi.ShouldBe([10, 20]);
        copy.realDuration.ShouldBe(1.5f);
        copy.numberOfTap.ShouldBe(3);
        copy.tutorial2_firstNote.ShouldBeFalse();
        new NoteData().Clone().segmentLane.ShouldBeNull();
    }
}
