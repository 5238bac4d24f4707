/*
 * Checks what the engine works out as a song is set up: its length, sections, hit boxes, sound
 * offset and tiles. Most tests put their settings on the rig or the engine before Start, then read
 * the engine's fields or play to a chosen time. Engine times are those after the speed-up, so a
 * place in the recording is divided by the scale before it is compared. The last test needs no
 * song and asks the tile provider alone.
 */
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Storage;

namespace Game.Tests.Gameplay;

public sealed class SetupTests
{
    /// <summary>
    /// A clip is halved only if its half still holds the last note: 200 s becomes 100 for a note at
    /// 90, but 100 s stays whole, since 50 would cut that note off.
    /// </summary>
    [Theory]
    [InlineData(200, 90, 100)]
    [InlineData(100, 90, 100)]
    [InlineData(130, 100, 130)]
    public void ARecordingThatHoldsTheSongTwiceEndsAtItsHalf(double clip, double lastNote, float length)
    {
        using var rig = new PlayRig();
        rig.Start([PlayRig.Note(2, order: 0), PlayRig.Note(lastNote)], clip, scale: 1.25f);
        // At a scale of 1.25, 100 s of recording last 80 s.
        rig.Engine.currentAudioLength.ShouldBe(length / 1.25f, 0.001f);
    }

    [Fact]
    public void SectionsAreReadWithEitherSeparatorAndNeverStopTheLanes()
    {
        using var rig = new PlayRig();
        rig.Song.str_SongClip = "0,30;60";
        rig.Song.str_SongSpeed = "1;2;?";
        rig.Start(PlayRig.Notes(60), scale: 1.2f);
        rig.Engine.TrackDurationScaled.ShouldBe([0, 30 / 1.2f, 45 / 1.2f]);
        // The base of 10 is multiplied by the scale of 1.2 and by the section's own speed. The
        // second section starts at 30 / 1.2 = 25 s and doubles 12 to 24; the third has no readable
        // speed and counts as 1.
        rig.Engine.GetCameraSpeed(10, 24.9f).ShouldBe(12);
        rig.Engine.GetCameraSpeed(10, 25).ShouldBe(24);
        rig.Engine.GetCameraSpeed(10, 50).ShouldBe(12);
    }

    /// <summary>
    /// From round 0 to round 3 the short box of type 1 grows by a third, 7.2 to 9.6, and its offset
    /// by the same ratio, 3.03156 to 4.04208. Type 2 has the same heights but keeps the smaller
    /// offset.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 7.6f, 7.6f, 3.2f)]
    [InlineData(1, 0, 7.2f, 7.2f, 3.03156f)]
    [InlineData(1, 3, 9.6f, 10.8f, 4.04208f)]
    [InlineData(2, 3, 9.6f, 10.8f, 3.03156f)]
    public void HitBoxesFollowTheirTestAndTheRound(int? side, int round, float shortHeight, float longHeight, float shortOffset)
    {
        using var rig = new PlayRig();
        var engine = rig.Engine;
        // A null side leaves the type that the engine already has.
        if (side is { } value) engine.offsetHitboxType = value;
        engine.currentLoop = round;
        engine.CalculateHitBox();
        engine.sizeYHitboxShort.ShouldBe(shortHeight, 0.001f);
        engine.sizeYHitboxLong.ShouldBe(longHeight, 0.001f);
        engine.offsetYHitboxShort.ShouldBe(shortOffset, 0.001f);
    }

    [Theory]
    [InlineData(0.03f, 1, 0.03)]
    [InlineData(0.2f, 1.25f, 0.2)]
    [InlineData(-0.2f, 1, -0.2)]
    public void TheSoundRunsAheadByWhatThePlayerSet(float set, float scale, double ahead)
    {
        using var rig = new PlayRig();
        Preferences.SetFloat(GameConsts.NORMAL_SYNC, set);
        rig.Start(PlayRig.Notes(20), scale: scale);
        rig.PlayTo(0.15);
        // With an offset of -0.2 the sound is still silent at 0.15 s; with the other two it
        // already runs.
        rig.Engine.source!.IsPlaying.ShouldBe(set > -0.15f);
        // Heard is a place in the recording and elapsedTime is scaled, so the latter is multiplied
        // back before the two are compared.
        rig.PlayTo(1);
        (rig.Heard - rig.Engine.elapsedTime * scale).ShouldBe(ahead, 0.002);
        (rig.Engine.source.Group == null).ShouldBe(scale == 1, "only a song at another speed needs its tone put right");
    }

    [Fact]
    public void ASongThatPlaysAPartOfItsRecordingStaysInIt()
    {
        using var rig = new PlayRig();
        (rig.Song.startTime, rig.Song.endTime) = (20, 50);
        rig.Start(PlayRig.Notes(50), clipLength: 80);
        rig.Engine.currentAudioLength.ShouldBe(30);
        rig.PlayTo(1);
        // Resuming must return to the place within the part, 20 s plus the time played, and not to
        // the recording's own start.
        rig.Engine.Pause();
        rig.Engine.Resume(null);
        rig.PlayFor(0.5);
        rig.Heard.ShouldBe(20 + rig.Engine.elapsedTime, 0.005);
    }

    [Fact]
    public void ASongThatBeginsWithItsFirstNoteIsPlayedToItsLast()
    {
        using var rig = new PlayRig();
        rig.Engine.isAutoplay = true;
        // The first note is due at 0 and the last at 19.5 s, half a second before the clip ends.
        rig.Start(PlayRig.Notes(40, from: 0), clipLength: 20);
        rig.PlayTo(25);
        rig.Grades.Count.ShouldBe(40);
    }

    [Fact]
    public void AllTilesOfASongAreMadeBeforeItStarts()
    {
        using var rig = new PlayRig();
        var made = 0;
        // The handler is attached before Start to count the nodes at the moment the game starts;
        // an equal count at 4 s shows that playing added none.
        rig.Engine.OnGameStart += _ => made = ((TileProvider)rig.Engine.tileProvider!).Node.Children.Count;
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(40, every: 0.2));
        rig.PlayTo(4);
        ((TileProvider)rig.Engine.tileProvider!).Node.Children.Count.ShouldBe(made);
    }

    [Fact]
    public void ASetServesEachKindWithTheFirstTemplateThatIsOne()
    {
        using var rig = new PlayRig();
        var provider = (TileProvider)rig.Engine.tileProvider!;
        provider.GetTileByType(NoteDataType.Slash, out var count).ShouldBeEmpty();
        count.ShouldBe(1);
        var custom = new global::Stage.Nodes.Node("custom").Add<TileShortCustom>();
        // The custom template goes in front because the first match wins. The empty set further
        // down is ignored, so this one stays in force.
        provider.SetTilePrefabs([custom, .. provider.prefabs]);
        provider.GetTileByType(NoteDataType.Dual_Single, out _).ShouldHaveSingleItem().ShouldBeOfType<TileShortCustom>();
        provider.SetTilePrefabs([]);
        provider.prefabs[0].ShouldBe(custom);
    }
}
