using Game.Config;
using Game.Online;
using Game.Tests.Profile;

namespace Game.Tests.Online;

/// <summary>What a place is worth, and what screens make of what players write.</summary>
public sealed class BattleRulesTests : ProfileTest
{
    [Theory]
    [InlineData(new[] { 1000, 1000, 1000, 1000 }, new[] { 30, 10, -10, -30 })]
    [InlineData(new[] { 1000, 1200, 800, 1000 }, new[] { 30, 3, -3, -31 })]
    [InlineData(new[] { 1000, 1000 }, new[] { 10, -10 })]
    [InlineData(new[] { 1000, 0, 1000 }, new[] { 10, 0, 0 })]
    public void Beating_somebody_better_brings_more(int[] elos, int[] changes) =>
        Enumerable.Range(0, elos.Length).Select(place => BattleElo.Change(elos, place)).ShouldBe(changes);

    [Fact]
    public void Whoever_leaves_a_match_that_goes_on_loses_the_places_that_others_may_still_win()
    {
        var standing = new BattleStanding();
        standing.Take(RoomOf(("a", 90, PLAYER_VIEW_STATUS.RUNNING), ("me", 50, PLAYER_VIEW_STATUS.DIE), ("b", 40, PLAYER_VIEW_STATUS.RUNNING), ("c", 30, PLAYER_VIEW_STATUS.RUNNING)), "me");
        BattleElo.PlaceOf(standing).ShouldBe(3);
        standing.Finish(RoomOf(("a", 90, PLAYER_VIEW_STATUS.RUNNING), ("me", 50, PLAYER_VIEW_STATUS.DIE), ("b", 40, PLAYER_VIEW_STATUS.DIE)), "me");
        BattleElo.PlaceOf(standing).ShouldBe(1);

        // The connection ends, and another room follows: the places stay.
        standing.Take(RoomOf(("x", 1, PLAYER_VIEW_STATUS.WAIT)), "");
        (standing.OwnPlace, standing.Own!.score).ShouldBe((1, 50));
    }

    [Theory]
    [InlineData(0, 8, 10, 2)]
    [InlineData(1, 0, 10, 3)]
    [InlineData(3, 9, 10, 0)]
    [InlineData(4, 0, 10, 0)]
    public void A_day_brings_only_so_many_notes(int place, int today, int most, int gain) =>
        SongShards.GainOf(place, new AbTestNextEvolution { shardClaim = 4, dailyShard = most }, today).ShouldBe(gain);

    [Fact]
    public void Enough_notes_open_a_song_and_keep_the_rest()
    {
        AbTests.Enter(ABName.AB_NEXT_EVOLUTION_SONGSHARD_REVAMP, """{"isUsingSongShard":true,"unlockShard":10,"dailyShard":10}""");
        AbTests.Enter(ABName.AB_NEXT_EVOLUTION, "{}");
        var songs = new ConfigSongData();
        songs.ManualParseFromString("header\n");
        songs.AppendAutoContentForTest(new ConfigSongDataItem { id = 70, troveID = "seventy" }, 0);
        Config.ConfigSongShard = songs;
        Player.SyncLocalData.CurrentSongShard = 8;
        SongShards.Grant(0)!.id.ShouldBe(70);
        (Player.SyncLocalData.CurrentSongShard, Service.IsSongPurchased("70")).ShouldBe((2, true));

        // There is nothing left to open, so nothing is collected.
        SongShards.Grant(0).ShouldBeNull();
        Player.SyncLocalData.CurrentSongShard.ShouldBe(2);
    }

    [Fact]
    public void Rooms_are_found_by_the_number_as_friends_tell_it()
    {
        (JoinAndCreateController.TryReadNumber("00123", out var number), number).ShouldBe((true, 123));
        foreach (var wrong in (string[])["", "12a", "-5", "99999999999"]) JoinAndCreateController.TryReadNumber(wrong, out _).ShouldBeFalse(wrong);
        JoinAndCreateController.InputContentForDropDownName("An{0}na\0", out var own)[0].ShouldBe("An{0}na's Room");
        own.ShouldBe(4);
        (LobbySceneHandler.ClockText(59), LobbySceneHandler.ClockText(65)).ShouldBe(("00:59", "01:05"));
    }

    private static RoomServerData RoomOf(params (string Sid, int Score, PLAYER_VIEW_STATUS Status)[] players) => new()
    {
        room_type = (int)ROOM_TYPE.RANK, list_player_view = [.. players.Select(static player => new ServerPlayerView { sid = player.Sid, score = player.Score, status = (int)player.Status })],
    };
}
