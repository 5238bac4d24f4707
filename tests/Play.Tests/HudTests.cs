/*
 * Checks what the player sees around the lanes: score digits, star bar, praise words,
 * perfect-streak coins and the banner of friends ahead. The pieces are built on the camera node of
 * a PlayRig's engine and then either called directly with chosen counters or driven by playing
 * notes to a given time. Counter, StarCrownManager and the services are shared state that the
 * display reads, so each test sets them before the call that uses them. The last test plays with
 * the full display drawn and measures its allocations.
 */
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Social;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Tests.Gameplay;

public sealed class HudTests
{
    [Theory]
    [InlineData(0, "0", 0)]
    [InlineData(123, "123", -47)]
    [InlineData(999_999, "999999", -117.5f)]
    [InlineData(1_234_567, "1234567", -141)]
    public void ScoreStandsInTheMiddle(int score, string digits, float left)
    {
        using var rig = new PlayRig();
        SpriteNumberGeneric.Build(rig.Engine.cam!.Node, default);
        var display = rig.Stage.Scene.Roots[0].GetBelow<SpriteNumberGeneric>()!;
        display.RenderNumber(score);
        // A negative number must leave the digits of the previous call standing, which the two
        // checks below confirm.
        display.RenderNumber(-1);
        Read(display.numbers.Select(static cell => cell.render!)).ShouldBe(digits);
        // The parent moves left by 23.5 for each digit after the first: three digits give 2 ×
        // -23.5 = -47 and seven give -141.
        display.Node.Parent!.LocalPosition.X.ShouldBe(left);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10000")]
    [InlineData(123_456, "99999")]
    public void BattleRowShowsWhatItsCellsHold(int score, string digits)
    {
        using var stage = new TestStage();
        var row = new Node("Row").Add<RenderSpriteNumber>();
        row.phase_1 = DigitRow.Sprites();
        // Five cells are the whole capacity, so 123456 cannot be shown and appears as the largest
        // number that fits, 99999.
        for (var i = 0; i < 5; i++) row.mainRendr.Add(new Node("Cell", row.Node).Add<SpriteRenderer>());
        row.alignCenter = true;
        row.RenderNumber(score);
        Read(row.mainRendr).ShouldBe(digits);
        // Each digit after the first shifts the row by 0.16 to the left, so one digit stands at 0
        // and five at -0.64.
        row.Node.LocalPosition.X.ShouldBe(0.16f * (1 - digits.Length), 1e-5f);
    }

    [Theory]
    [InlineData(0, 20, 1 / 6f)]
    [InlineData(1, 25, 0.5f)]
    [InlineData(2, 60, 1)]
    [InlineData(2, 90, 1)]
    [InlineData(3, 0, 2 / 3f)]
    [InlineData(3, 1, 1)]
    [InlineData(4, 5, 2 / 3f)]
    [InlineData(6, 0, 1)]
    public void BarHasAThirdForEachStar(int star, int tiles, float filled)
    {
        using var rig = new PlayRig();
        var bar = StarCrownBar.Build(rig.Engine.cam!.Node, default);
        // Thresholds are totals, while totalRemovedTiles counts from the last star. With one star
        // the gap is 90 - 40 = 50, so 25 tiles fill half of the second third: 1/3 + 1/6 = 0.5.
        // After two stars the gap is 60, and 90 tiles show no more than a full bar. After three
        // the gap is 0, and a single tile fills it.
        StarCrownManager.Instance.pointToNextStar = [0, 40, 90, 150, 150, 0, 0];
        bar.totalRemovedTiles = tiles;
        bar.GetPercentByStar(star).ShouldBe(filled, 1e-5f);
    }

    [Fact]
    public void StarsLightTheirMarks()
    {
        using var rig = new PlayRig();
        var bar = StarCrownBar.Build(rig.Engine.cam!.Node, default);
        rig.Start(PlayRig.Notes(20));
        bar.Node.IsOn.ShouldBeTrue();
        StarCrownManager.Instance.UpdateStar(2, true);
        bar.StarPoints.Select(mark => mark.Sprite == bar.ActiveStar).ShouldBe([true, true, false, false, false, false]);
        // Going back to no stars must restore every mark. Stars and crowns have different unlit
        // sprites, so either is accepted.
        StarCrownManager.Instance.UpdateStar(0, false);
        bar.StarPoints.ShouldAllBe(mark => mark.Sprite == bar.NormalStar || mark.Sprite == bar.NormalCrown);
        rig.Engine.Stop();
        bar.Node.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void TheThirdStarIsAnnouncedWhenItIsWon()
    {
        using var rig = new PlayRig();
        var effects = EffectGamePlayController.Build(rig.Engine.cam!.Node, null);
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(20, every: 0.25));
        // The last of the 20 notes is due at 2 + 19 × 0.25 = 6.75, so at 6.5 the third star is
        // still open and by 8 it has been won.
        rig.PlayTo(6.5);
        (effects.star, effects.endlessSprr!.Node.IsOn).ShouldBe((2, false));
        rig.PlayTo(8);
        (effects.star, effects.endlessSprr.Node.IsOn).ShouldBe((3, true));
    }

    [Fact]
    public void ARunFromACheckpointDoesNotAnnounceItsStarsAgain()
    {
        using var rig = new PlayRig();
        var effects = EffectGamePlayController.Build(rig.Engine.cam!.Node, null);
        var bar = StarCrownBar.Build(rig.Engine.cam!.Node, default);
        rig.Start(PlayRig.Notes(20));
        TileStart.StartInCheckPoint(3, 100);
        // The bar is checked at many moments in the first second, since one that grew slowly to
        // full would pass a single check at the end.
        for (var time = 0.2; time < 1; time += 0.05)
        {
            rig.PlayTo(time);
            bar.progressBar.Shown.ShouldBe(1, "the bar is full from the start");
        }
        Counter.star.ShouldBe(3);
        effects.endlessSprr!.Node.IsOn.ShouldBeFalse();
    }

    /// <summary>
    /// The expected number is a position in effectModePerfect, not a rank: a streak of 30 shows
    /// entry 1 and one of 70 shows entry 0.
    /// </summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(70, 0)]
    [InlineData(120, 2)]
    [InlineData(500, 4)]
    public void WordsWarmWithTheStreak(int streak, int word)
    {
        using var rig = new PlayRig();
        AbTests.Enter(ABName.AB_IMPROVE_PROGESSIVE, option: 1);
        AbTests.Enter(ABName.AB_PERFECT_PER_MILESTONE);
        var effects = EffectGamePlayController.Build(rig.Engine.cam!.Node, null);
        Counter.current_perfect_streak = streak;
        effects.OntappedNote(3);
        effects.effectModePerfect.FindIndex(static effect => effect.Node.IsOn).ShouldBe(word);
        // The cells are filled from the right, so they are reversed to read the "times" sign
        // before the number.
        Read(((EffectWord)effects.effectModePerfect[word]).perShow!.mainRendr.AsEnumerable().Reverse()).ShouldBe("times" + streak);
        // A tap with 0 is not a perfect one: it has to clear the perfect words and show the first
        // of the other group.
        effects.OntappedNote(0);
        effects.effectModePerfect.ShouldAllBe(static effect => !effect.Node.IsOn);
        effects.effectModeCool_Great[0].Node.IsOn.ShouldBeTrue();
    }

    [Fact]
    public void MilestonesPayInTheirOrder()
    {
        using var rig = new PlayRig();
        AbTests.Enter(ABName.AB_IMPROVE_PROGESSIVE, option: 1);
        var effects = EffectGamePlayController.Build(rig.Engine.cam!.Node, null);
        // The sequence holds repeats (50, 200, 1000) and a 200 that comes before 100. The total of
        // 385 thus depends on how milestones that are repeated or out of turn are paid.
        foreach (var streak in new[] { 49, 50, 50, 200, 100, 200, 500, 1000, 1000 })
        {
            Counter.current_perfect_streak = streak;
            effects.OntappedNote(3);
        }
        GlobalService.Instance.coinBonusPerfectStreak.ShouldBe(385);
    }

    [Fact]
    public void FriendsAheadRideInOnTiles()
    {
        using var rig = new PlayRig();
        // With an own best of 110, the friend at 80 is behind and dropped, and the rest are sorted
        // upwards. The one at 140, only 20 above the friend at 120, is left out as well.
        var friends = Friends(rig, 110, (300, 0), (120, 0), (80, 0), (140, 0));
        friends.listPlayer.Select(static friend => friend.score).ShouldBe([120, 300]);
        friends.bannerFriend!.lbScore!.Text.ShouldBe("120");

        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(60, every: 0.25), 60);
        Counter.score = 89;
        // At 0.5 no note has reached the line yet, so no tile has been picked for the announcement
        // and the index still has its idle value.
        rig.PlayTo(0.5);
        friends.indexShowAudio.ShouldBe(int.MaxValue);
        rig.PlayTo(4);
        // Once the first friend has been dealt with, the index moves to the next entry and the
        // banner shows that score.
        friends.tileIndexCheck.ShouldBe(1);
        friends.bannerFriend.lbScore.Text.ShouldBe("300");
    }

    [Fact]
    public void FriendsAreOrderedAndPassedByTheSameScore()
    {
        using var rig = new PlayRig();
        ABTestManager.Instance.ABTestNextEvolution.isUsingMultiplier = true;
        // The plain scores would drop the second friend (10) and show 900 for the first. With the
        // multiplier both count, as 200 and 500, and the lower comes first.
        var friends = Friends(rig, 110, (900, 200), (10, 500));
        friends.bannerFriend!.lbScore!.Text.ShouldBe("200");
        friends.listPlayer.Count.ShouldBe(2);
    }

    [Fact]
    public void WithoutFriendsTheOwnBestIsTheMark()
    {
        using var rig = new PlayRig();
        var friends = Friends(rig, 250);
        friends.listPlayer.Single().score.ShouldBe(250);
        friends.bannerFriend!.lbName!.Text.ShouldBe("You");
    }

    [Fact]
    public void SteadyPlayAllocatesNothingDrawingIncluded()
    {
        // The screen is drawn into memory so that drawing is part of what is measured.
        using var display = Display.InMemory(270, 480);
        using var rig = new PlayRig(1 / 20d);
        Screen.Open(display);
        AbTests.Enter(ABName.AB_IMPROVE_PROGESSIVE, option: 1);
        AbTests.Enter(ABName.AB_PERFECT_PER_MILESTONE);
        rig.Engine.isAutoplay = true;
        Templates.Create("Themes/DEFAULT", rig.Engine.cam!.Node);
        GamePlayScene.BuildHud(rig.Engine);
        // 300 notes at 0.15 seconds last beyond 46 seconds, so tiles are still falling during the
        // measurement at 34.
        rig.Start(PlayRig.Notes(300, every: 0.15), 60);
        // By then the word for the longest run that is reached has been seen.
        rig.PlayTo(33);
        // The way there is played in coarse steps of 1/20 to save time; the last second and the
        // measurement use ordinary frames of 1/60.
        rig.Stage.Step = 1 / 60d;
        rig.PlayTo(34);
        // The figure is taken while the screen is open, but checked after it is closed, so a
        // failing check does not leave the screen open.
        var least = rig.Stage.LeastAllocated();
        Screen.Close();
        least.ShouldBe(0);
    }

    /// <summary>
    /// Builds the friends display for the rig's song. The current song, the own best and the
    /// ranking under the key "1" must all be in place before OnInitFriendCtrl, which makes its list
    /// from them.
    /// </summary>
    private static ProgessFriendPointInTile Friends(PlayRig rig, int best, params (int Score, int WithMultiplier)[] others)
    {
        ConfigManager.Instance.configs!.ENABLE_FACEBOOK = true;
        GlobalService.Instance.CurrentSongPlay = rig.Song;
        PlayerDataService.Instance.GetPlayerData().SetSongData("1", new PlayerSongModel { id = 1, score = best, scoreMult = best });
        // A fresh profile signs everybody out.
        if (others.Length > 0) FacebookManager.Instance.SignedIn(new LocalAccount { id = "me" });
        else FacebookManager.Instance.FBLogout();
        LevelRankingService.Instance.infoAllSong.DicSong["1"] = new InfoInASong("1",
            [.. others.Select(static (other, i) => new InfoPlayerInSong { player_id = $"p{i}", player_name = $"P{i}", score = other.Score, scoreMult = other.WithMultiplier })]);
        var friends = ProgessFriendPointInTile.Build(GamePlayScene.BuildHud(rig.Engine));
        friends.OnInitFriendCtrl();
        return friends;
    }

    /// <summary>
    /// Joins the sprite names without their "digits/" prefix. Cells without a sprite add nothing,
    /// so unused places do not show in the text.
    /// </summary>
    private static string Read(IEnumerable<SpriteRenderer> cells) =>
        string.Concat(cells.Select(static cell => cell.Sprite?.Name["digits/".Length..]));
}
