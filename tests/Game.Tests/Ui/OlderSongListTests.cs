/*
 * Checks the rules behind the older song list: how SongListRows mixes songs, gifts, labels and
 * albums, when PromoteAlbumHelper recommends an album, and how ChartRankingManager draws
 * discounts. The row tests work on plain data, while the other two need a SceneRig for the
 * configuration and saved state.
 */
using Game.Config;
using Game.Core;
using Game.Tests.Gameplay;
using Game.Ui.Songs;

namespace Game.Tests.Ui;

public sealed class OlderSongListTests
{
    /// <summary>
    /// Songs have the levels 1, 5, 9 and 10, gifts the levels 1, 5 and 10. The gift of level 1
    /// appears in none of the cases, and the chart has labels at both ends instead of gifts.
    /// </summary>
    [Theory]
    [InlineData(SongListTabType.SONGS, int.MaxValue, "1 5 gift5 9 10 gift10")]
    [InlineData(SongListTabType.NORMAL, 1, "1 5 9 10 gift10")]
    [InlineData(SongListTabType.PREMIUM, 0, "1 5 9 10")]
    [InlineData(SongListTabType.CHART, 0, "top 1 5 9 10 end")]
    public void Gifts_of_levels_stand_below_the_songs_of_that_level(SongListTabType tab, int oldTaken, string expected) => string.Join(' ', SongListRows.Of(tab,
        [.. new[] { 1, 5, 9, 10 }.Select(static level => new ConfigSongDataItem { levelUnlock = level })], [1, 5, 10], oldTaken, level => oldTaken == 1 || level > 99).Select(static row => row switch
        {
            ConfigSongDataItem song => song.levelUnlock.ToString(),
            LevelRewardDataInSongList gift => "gift" + gift.levelFocus,
            lblChartData label => label.top ? "top" : "end",
            _ => "",
        })).ShouldBe(expected);

    /// <summary>
    /// Place 3 is missing, so the album at 4 is dropped, and so is the one at 0.
    /// </summary>
    [Fact]
    public void Albums_stand_in_their_places_and_one_behind_a_gap_is_left_out() => SongListRows.OfAlbums(
        new[] { 1, 2, 0, 4 }.Select(static place => new ConfigSongPackItem { position = place })).Select(static row => ((ConfigSongPackItem)row).position).ShouldBe([1, 2]);

    [Fact]
    public void An_album_is_recommended_once_for_each_step_that_was_passed()
    {
        using var rig = new SceneRig();
        ConfigManager.Instance.configsFrb!.defaultConfig.promoteAlbumConfigList = [new() { enable = true, albumId = "46", songStart = [5, 20, 50] }];
        // The answers depend on the calls before. 25 passes the steps 5 and 20 together and counts
        // once, 30 passes nothing new, 60 passes 50, and 70 has no step left.
        new[] { 3, 25, 30, 60, 70 }.Select(static songs => PromoteAlbumHelper.CheckSongStart("46", songs)).ShouldBe([false, true, false, true, false]);
        PromoteAlbumHelper.CheckLevel("46", 9).ShouldBeFalse();
    }

    [Fact]
    public void Each_week_of_the_chart_draws_its_discounts_once()
    {
        using var rig = new SceneRig();
        var chart = ChartRankingManager.Instance;
        Take("one");
        // ToArray keeps the values of the first draw. A lazy sequence would ask the chart again at
        // each comparison and always match itself.
        var first = Enumerable.Range(1, 20).Select(chart.SongInTopChart).ToArray();
        first.ShouldAllBe(static discount => discount >= 0.1f && discount <= 0.3f);
        Take("one");
        Enumerable.Range(1, 20).Select(chart.SongInTopChart).ShouldBe(first);
        Take("two");
        Enumerable.Range(1, 20).Select(chart.SongInTopChart).ShouldNotBe(first);
        // Only the ids 1 to 20 are in the chart, and a song outside it has no discount.
        chart.SongInTopChart(21).ShouldBe(0);
        FileUtilities.DeleteFile(ChartRankingManager.SONGCHARTDATA);
        // The manager is a shared instance, so the test leaves it with an empty chart.
        chart.Take(new ChartDataParseResult { last_time = "none", data = [] });
        chart.data = null;

        void Take(string week) => chart.Take(new ChartDataParseResult { last_time = week, data = [.. Enumerable.Range(1, 20).Select(static id => new ChartDataParseItem { id = id, rank = id })] });
    }
}
