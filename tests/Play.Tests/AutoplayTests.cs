/*
 * Lets the engine play by itself and checks that hits, stars and ends don't depend on the length
 * of a frame. The rig moves the clock in steps, and handlers on the engine's events note what
 * happened and when.
 */
using Game.Gameplay.Engine;
using Stage.Frame;

namespace Game.Tests.Gameplay;

public sealed class AutoplayTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    [InlineData(240)]
    [InlineData(0)]
    public void PlaysASongPerfectlyAtAnyFrameRate(int rate)
    {
        // Rates of 30 and 0 start with steps of 1/60 and get their own in the loop: 1/30, or a
        // random 0.001 to 0.061 seconds, repeatable through the fixed seed.
        using var rig = new PlayRig(1d / Math.Max(rate, 60));
        var chance = new Random(3);
        var stars = new List<int>();
        // Notes the tiles hit so far at each star, not the star itself.
        StarChangeHandler note = (star, _) => stars.Add(Counter.tile_hit);
        StarCrownManager.onStarChange += note;
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(60));
        while (rig.Clock < 36)
        {
            if (rate <= 30) rig.Stage.Step = rate == 30 ? 1 / 30d : 0.001 + 0.06 * chance.NextDouble();
            rig.Stage.Frames();
        }
        StarCrownManager.onStarChange -= note;

        rig.Grades.Count.ShouldBe(60);
        rig.Grades.ShouldAllBe(grade => grade == HitPrecision.PERFECT);
        (Counter.score, Counter.pefect, Counter.perfect_streak).ShouldBe((300, 60, 59));
        stars.ShouldBe([19, 37, 60]);
        var end = rig.Ends.ShouldHaveSingleItem();
        end.Reason.ShouldBe("user_quit");
        end.At.ShouldBe(33.9, 0.1);
        rig.Losses.ShouldBeEmpty();
    }

    [Fact]
    public void ARoundThatIsSkippedRushesByAndEndsLikeTheOneBefore()
    {
        using var rig = new PlayRig();
        var rounds = new List<int>();
        rig.Engine.OnGameEndRound += rounds.Add;
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(4), clipLength: 6);
        rig.PlayTo(7);
        rig.Engine.SkipOneLoop();
        Time.Scale.ShouldBeGreaterThan(1);
        rig.PlayFor(3);
        // Speed and flag have fallen back without a further call.
        rounds.ShouldBe([0, 1]);
        (Time.Scale, rig.Engine.IsSkipping).ShouldBe((1, false));
    }
}
