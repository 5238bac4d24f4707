/*
 * Checks where a song's stars fall, what a start from a checkpoint brings along, and how fever
 * changes points. The star tests call the manager directly, while the fever test plays notes
 * through the engine. Results are read from Counter and StarCrownManager, which are reached
 * statically, so each test builds its rig first.
 */
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;

namespace Game.Tests.Gameplay;

public sealed class ScoreTests
{
    /// <summary>
    /// The chart's marks count only with three rising sections and three marks, none on note 0.
    /// Otherwise the stars fall back to 30 % and 60 % of the 180 notes, 54 and 108, and to the last
    /// index, 179.
    /// </summary>
    [Theory]
    [InlineData("0;30;60", new[] { 40, 95, 160 }, new[] { 40, 95, 160 })]
    [InlineData("0;30;60", new[] { 0, 95, 160 }, new[] { 54, 108, 179 })]
    [InlineData("0;30;60", new[] { 40, 95 }, new[] { 54, 108, 179 })]
    [InlineData("0;0;0", new[] { 40, 95, 160 }, new[] { 54, 108, 179 })]
    [InlineData("0;30", new[] { 40, 95, 160 }, new[] { 54, 108, 179 })]
    [InlineData("", new int[0], new[] { 54, 108, 179 })]
    public void StarsStandWhereTheChartPutsThemOrElseAtPartsOfTheSong(string sections, int[] marked, int[] expected)
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(180);
        // Stars one, two and three are marked by the events 2, 4 and 6.
        for (var i = 0; i < marked.Length; i++) notes[marked[i]].noteEvent = 2 * (i + 1);
        var song = new ConfigSongDataItem { str_SongClip = sections, str_SongSpeed = "1;1;1" };
        StarCrownManager.Instance.OnGameSetUp(notes, song, 90);
        StarCrownManager.Instance.pointToNextStar.ShouldBe([0, .. expected, expected[2], 0, 0]);
    }

    [Fact]
    public void ACheckpointBringsItsStarsAndItsScore()
    {
        using var rig = new PlayRig();
        var stars = new List<int>();
        // The event is static, so the handler is kept in a variable to be taken off again; left
        // on, it would hear later tests.
        StarChangeHandler note = (star, _) => stars.Add(star);
        StarCrownManager.onStarChange += note;
        StarCrownManager.Instance.OnGameSetUp(PlayRig.Notes(60), rig.Song, 30);
        TileStart.StartInCheckPoint(5, 240);
        rig.Stage.Seconds(1);
        StarCrownManager.onStarChange -= note;
        stars.ShouldBe([1, 2, 3, 4, 5]);
        (Counter.star, Counter.score).ShouldBe((5, 240));
    }

    [Fact]
    public void FeverDoublesPoints()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(4);
        rig.Start(notes);
        rig.TapNoteAt(2, notes[0]);
        rig.At(2.2, () => rig.Engine.fever!.isInfeverMode = true);
        rig.TapNoteAt(2.5, notes[1]);
        rig.TapNoteAt(3.3, notes[2]);
        rig.PlayTo(3.4);
        // The tap before fever gives 5 and the punctual one in fever 10. The third comes 0.3 s
        // late, worth 2, doubled to 4: 19 in all.
        Counter.score.ShouldBe(5 + 10 + 2 * 2);
    }
}
