using System.Text.Json.Nodes;
using Game.Config;
using Game.Online;

namespace Game.Tests.Online;

public sealed class RoomMergeTests
{
    [Fact]
    public void A_push_changes_what_it_names_and_players_stay_who_they_are()
    {
        var room = new RoomServerData();
        Merge("""{"unique_id":"123","auto_mode":true,"list_player_view":[{"sid":"a","rank":1,"user_name":"Anna"},{"sid":"b","rank":2},{"sid":"c","rank":3}],"songData":{"songId":7,"songName":"Winter","noteVal":0.5}}""");
        var (a, c) = (room.GetPlayer("a"), room.GetPlayer("c"));

        Merge("""{"list_player_view":[{"sid":"c","rank":1,"score":9.9},{"rank":0},{"sid":"a","rank":3},{"sid":"d","rank":2}],"status":"nonsense"}""");
        room.list_player_view!.Select(static player => player.sid).ShouldBe(["c", "d", "a"]);
        room.list_player_view![0].ShouldBeSameAs(c);
        room.list_player_view[2].ShouldBeSameAs(a);
        (c!.score, a!.user_name, room.unique_id, room.auto_mode, room.status).ShouldBe((9, "Anna", "123", true, 0));

        Merge("""{"songData":{"songName":"x"}}""");
        (room.songData!.songId, room.songData.songName, room.songData.noteVal).ShouldBe((7, "x", 0.5f));

        void Merge(string json) => room.AppendJsonObject((JsonObject)JsonNode.Parse(json)!);
    }

    [Fact]
    public void A_player_tells_only_what_there_is_to_tell_and_never_a_place() =>
        new ServerPlayerView { type = 1, user_id = "UserId_5", user_name = "", level = 3, rank = 2, result_code = 1, version = 1 }.ToJsonObject().ToJsonString()
            .ShouldBe("""{"type":1,"user_id":"UserId_5","level":3,"version":1}""");

    [Fact]
    public void A_song_reaches_the_others_whole()
    {
        var song = new ConfigSongDataItem
        {
            id = 5, troveID = "t", songName = "A", singerName = "B", urlNoteData = "n", urlAudioFile = "a", urlPreview = "p", forceLinkS3 = 1, gameSpeedBegin = 1.5f, gameSpeedIncrease = 0.25f,
            str_SongClip = "0;1", str_SongSpeed = "1;2", beginDistanceBySecond = 900, ActionPhase = "DEFAULT", isChangePitch = true, musicaliztionMidi = "m", noteTimeUnit = 480.5f,
        };
        var sent = DataSongInfor.From(song).ToJsonObject();
        sent.Count.ShouldBe(17);
        var arrived = new DataSongInfor();
        arrived.AppendJsonObject((JsonObject)JsonNode.Parse(sent.ToJsonString())!);
        DataSongInfor.From(arrived.ToSong()).ToJsonObject().ToJsonString().ShouldBe(sent.ToJsonString());
    }
}
