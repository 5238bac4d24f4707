/*
 * Plays battles without a server: `Open` fills a room with two players by hand, starts the scene
 * and waits for the song, and the tests then send the messages or make the calls a room would
 * cause. Most of them look at the result panel below the match. The newer lanes start on a bus
 * message, the oldest on a direct call for the countdown.
 */
using Game.App;
using Game.Core;
using Game.Gameplay.TapDriven;
using Game.LiveOps;
using Game.Online;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Gameplay;

/// <summary>Battles on the lanes of the earlier engines.</summary>
public sealed class EarlierBattleTests : IDisposable
{
    private const int Minuet = 5;

    private readonly SceneRig rig = new();

    [Fact]
    public void The_previous_lanes_follow_the_messages_of_the_room_to_the_result()
    {
        var match = Open<OnlMainGameControllerSyncOp3>(OnlMainGameControllerSyncOp3.Name);
        MessageBus.Annouce(MessageBusType.Evt_Room_Ready_To_Play);
        rig.Until(() => match.gamelogic.CurrentState == GameState.Playing, "the song");
        // The panel may exist long before the loss, so `isSetup` is what tells that it has been
        // filled.
        rig.Until(() => match.Node.GetBelow<ResultOnlineControllerSyncOp3>() is { isSetup: true }, "the loss of a player who taps nothing");
        match.Standing.Players.Count.ShouldBe(2);
    }

    [Fact]
    public void A_battle_that_helped_with_a_mission_says_so_on_its_result()
    {
        // The mission has to be there before it is counted, and it asks for 3 so that one win
        // helps without completing it.
        PlayerDataService.Instance.GetPlayerData().currentQuests = new QuestPack { quests = [new Quest { questType = QuestType.WinQuickMatch, requirement = 3 }] };
        var match = Open<OnlMainGameControllerSyncOp3>(OnlMainGameControllerSyncOp3.Name);
        var result = match.Node.GetBelow<ResultOnlineControllerSyncOp3>()!;
        // Counted before `OnFinish`, so that the result has progress to show.
        QuestManager.Instance.CountQuest(QuestType.WinQuickMatch, 1, true);
        result.OnFinish(1);
        rig.Seconds(1.5);
        result.Node.GetBelow<ResultQuestUI>().ShouldNotBeNull();
        // The note is there after 1.5 s and gone by 4.5 s; it removes itself.
        rig.Seconds(3);
        result.Node.GetBelow<ResultQuestUI>().ShouldBeNull();
    }

    [Theory, InlineData(0, "192"), InlineData(9, "Battle.Place.1")]
    public void Only_who_has_a_point_comes_first(int score, string headline)
    {
        var match = Open<OnlMainGameControllerSyncOp3>(OnlMainGameControllerSyncOp3.Name);
        // Both cases finish at index 0 and differ only in the score: 0 gives the text of "192", 9
        // the one for first place.
        match.Standing.Players[0].score = score;
        var result = match.Node.GetBelow<ResultOnlineControllerSyncOp3>()!;
        result.OnFinish(0);
        result.Node.FindBelow("Headline")!.Get<Label>()!.Text.ShouldBe(Localization.Get(headline));
    }

    [Fact]
    public void Whoever_comes_back_to_the_result_from_watching_others_may_still_sign_in_and_like_the_song()
    {
        var result = Open<OnlMainGameControllerSyncOp3>(OnlMainGameControllerSyncOp3.Name).Node.GetBelow<ResultOnlineControllerSyncOp3>()!;
        result.OnFinish(1);
        // Off and on again is what watching others does to the panel. It must still hear the
        // sign-in message afterwards.
        result.Node.IsOn = false;
        result.Node.IsOn = true;
        var player = PlayerDataService.Instance;
        (player.CurrentBattleUser, player.GetPlayerData().facebook_id) = (new ServerPlayerView { user_id = "UserId_1" }, "anna");
        MessageBus.Annouce(MessageBusType.FinishGetInfoFacebook);
        rig.Seconds(0.5);
        // The battle user takes over the new id from the profile in place of "UserId_1".
        player.CurrentBattleUser.user_id.ShouldBe("anna");
        result.ToggleFavorite();
        // The favourite is looked up only after the panel is off, so a choice that is written on
        // leaving counts too.
        result.Node.IsOn = false;
        player.GetPlayerData().IsFavorite(GlobalService.Instance.CurrentSongPlay!.GetCorrectSongId()).ShouldBeTrue();
    }

    [Fact]
    public void The_oldest_lanes_count_down_and_end_with_the_winner()
    {
        var match = Open<OnlMainGameController>(OnlMainGameController.Name);
        match.StartCountDown();
        rig.Until(() => match.gamelogic.CurrentState == GameState.Playing, "the song");
        // Makes sure that the text is not there from the start, or the wait below would prove
        // nothing.
        Says("191").ShouldBeFalse();
        rig.Until(() => Says("191"), "the loss");
        match.FinishGame();
        rig.Until(() => Says("192"), "the end");

        // Compares translated texts, since the labels hold no keys; false as long as there is no
        // result panel.
        bool Says(string key) => match.Node.GetBelow<ResultOnlineController>() is { } result && result.Node.GetAllBelow<Label>().Any(label => label.Text == Localization.Get(key));
    }

    public void Dispose()
    {
        // The socket manager goes first, while the game it belongs to still stands.
        SocketIOManager.Instance.Close();
        rig.Dispose();
    }

    /// <summary>Opens the scene and waits until the song is there.</summary>
    private T Open<T>(string scene) where T : EarlierBattle
    {
        new SocketIOManager().TestInit();
        // This has to follow `TestInit`, as room and sid are set on the current instance. The sid
        // "own" matches the first entry, so the first player is the one at this phone.
        SocketIOManager.Instance.Room = new RoomServerData { list_player_view = [new() { sid = "own", user_name = "Anna", rank = 1 }, new() { sid = "other", user_name = "Ben", rank = 2 }] };
        SocketIOManager.Instance.sid = "own";
        GlobalService.Instance.SetSongToPlay(SceneRig.Song(Minuet), "DEFAULT", GAME_PLAY_MODE.ONLINE, "test", "");
        SceneManager.Instance.OpenGame(scene);
        // The panel alone is not enough: it must be visible, and it gets another second to settle.
        rig.Until(() => SceneTree.Find<WaittingPanelControll>() is { Node.IsVisible: true }, "the song");
        rig.Seconds(1);
        return SceneTree.Find<T>()!;
    }
}
