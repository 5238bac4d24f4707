using Google.Protobuf;
using Google.Protobuf.Reflection;
using Google.Protobuf.WellKnownTypes;
using Zelmorin.server.protobuf.KQ.Dataclass;

namespace Game.Tests.Protocol;

public sealed class RoomMessageTests
{
    private static readonly DataRoomInfor Room = new()
    {
        RoomId = "7", SongData = new DataSongInfor { SongName = "Für Elise", SpeedBegin = 1.5f }, LastUpdate = long.MinValue, AutoMode = true,
        ListPlayerView = { new DataPlayerInfor { Name = "a", ListSong = { 1, 2, 300 } }, new DataPlayerInfor(), new DataPlayerInfor { Elo = -1 } },
    };

    public static TheoryData<string, IMessage> Bytes => new()
    {
        { "", new GeneralRequest() },
        { "4A 00", new GeneralRequest { RqPing = new REQUESTPing() } },
        { "AA 06 00", new GeneralRequest { RqKickOut = new REQUESTPlayerKickout() } },
        { "82 01 00", new GeneralRequest { RqPlayerChooseSong = new REQUESTPlayerChooseSong() } },
        { "50 01", new GeneralRequest { IsMaster = true } },
        { "72 00 AA 06 00", new GeneralResponse { RsKickOut = new RESPONSEPlayerKickout(), RsPlayerJoinTournament = new RESPONSEPlayerJoinTournament() } },
        { "1A 00 22 00", new GeneralEmitFromServer { AnRoomErrorToPlay = new ANNOUCERoomErrorToPlay(), AnRoomSyncStatus = new ANNOUCERoomSyncStatus() } },
        { "4A 04 01 02 AC 02", new DataPlayerInfor { ListSong = { 1, 2, 300 } } },
        { "C0 01 01", new DataPlayerInfor { IsReady = true } },
        { "5A 00", new DataSyncContent { Notes = { [""] = 0 } } },
        { "5A 05 0A 01 62 10 01 5A 03 0A 01 61", new DataSyncContent { Notes = { ["b"] = 1, ["a"] = 0 } } },
        { "45 00 00 C0 3F", new DataSongInfor { SpeedBegin = 1.5f } },
        { "", new DataSongInfor { SpeedBegin = -0f } },
        { "32 00", new DataRoomInfor { SongData = new DataSongInfor() } },
        { "08 07", new DataChat { TypeChat = (DataChat.ChatType)7 } },
        { "08 FF FF FF FF FF FF FF FF FF 01", new REQUESTPlayerJoinCustom { UniqueId = -1 } },
        { "12 00 12 00", new RESPONSEAllAvailableRoom { ListRoom = { new DataRoomInfor(), new DataRoomInfor() } } },
        { "20 01", new RESPONSEPing { TimeServer = 1 } },
        { "2A 01 78", new ANNOUCEUpdateRoomInfo { RoomId = "x" } },
        { "52 01 78", new ANNOUCEKickout { RoomId = "x" } },
    };

    [Theory, MemberData(nameof(Bytes))]
    public void A_message_is_written_and_read_back(string bytes, IMessage message)
    {
        BitConverter.ToString(message.ToByteArray()).Replace('-', ' ').ShouldBe(bytes);
        message.CalculateSize().ShouldBe(message.ToByteArray().Length);
        var back = message.Descriptor.Parser.ParseFrom(message.ToByteArray());
        back.ShouldBe(message);
        back.GetHashCode().ShouldBe(message.GetHashCode());
    }

    [Fact]
    public void The_description_is_complete_and_other_readers_understand_it()
    {
        var file = ZelKqTransferReflection.Descriptor;
        file.MessageTypes.Count.ShouldBe(50);
        file.SerializedData.Length.ShouldBe(9112);
        RESPONSEPlayerJoinTournament.Descriptor.FullName.ShouldBe("zel_server_proto_kq_package.RESPONSEPlayerJoinTournament");
        var elsewhere = FileDescriptor.BuildFromByteStrings([file.SerializedData])[0];
        elsewhere.FindTypeByName<MessageDescriptor>("DataSyncContent").FindFieldByName("notes").IsMap.ShouldBeTrue();
        JsonParser.Default.Parse<Struct>(Room.ToString()).Fields["songData"].StructValue.Fields["songName"].StringValue.ShouldBe("Für Elise");
        foreach (var message in file.MessageTypes)
        {
            var empty = message.Parser.ParseFrom([]);
            (empty.CalculateSize(), empty.GetHashCode(), empty.ToString()).ShouldBe((0, 1, "{ }"));
        }
    }

    [Fact]
    public void What_a_message_does_not_know_is_dropped()
    {
        DataPlayerInfor.Parser.ParseFrom([0x48, 1, 0x48, 2]).ListSong.ShouldBe([1, 2]);
        // Number 17 and a text where a number belongs, around the sign of life.
        var request = GeneralRequest.Parser.ParseFrom([0x8A, 1, 1, 5, 0x4A, 0, 0x0A, 1, 65]);
        request.ShouldBe(new GeneralRequest { RqPing = new REQUESTPing() });
        request.ToByteArray().ShouldBe([0x4A, 0]);
        DataSyncContent.Parser.ParseFrom([0x5A, 3, 0x0A, 1, 97, 0x5A, 3, 0x0A, 1, 98, 0x5A, 5, 0x0A, 1, 97, 0x10, 4]).Notes.ShouldBe(
            new Dictionary<string, int> { ["a"] = 4, ["b"] = 0 });
        Should.Throw<InvalidProtocolBufferException>(static () => GeneralRequest.Parser.ParseFrom([0x4A, 5, 1]));
        Should.Throw<ArgumentNullException>(static () => new DataChat { Content = null! }).ParamName.ShouldBe("value");
    }

    [Fact]
    public void A_copy_shares_nothing_and_a_merge_adds()
    {
        var copy = Room.Clone();
        copy.ShouldBe(Room);
        copy.ListPlayerView[0].ListSong.Add(4);
        copy.ShouldNotBe(Room);

        var merged = new DataRoomInfor { RoomName = "ours", AutoMode = true, ListPlayerView = { new DataPlayerInfor() } };
        merged.MergeFrom(new DataRoomInfor { SongData = new DataSongInfor { Author = "x" }, ListPlayerView = { Room.ListPlayerView } });
        (merged.RoomName, merged.AutoMode, merged.SongData!.Author, merged.ListPlayerView.Count).ShouldBe(("ours", true, "x", 4));
        merged.ListPlayerView[1].ShouldBeSameAs(Room.ListPlayerView[0]);

        var nowhere = new DataSongInfor { SpeedBegin = float.NaN };
        nowhere.Clone().ShouldNotBe(nowhere);
        new DataSongInfor { SpeedBegin = -0f }.ShouldBe(new DataSongInfor());
        new REQUESTPing().Equals(new REQUESTPlayerLeaveRoom()).ShouldBeFalse();
    }
}
