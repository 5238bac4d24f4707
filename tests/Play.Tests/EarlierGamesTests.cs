/*
 * Plays whole songs on the earlier engines through the real scenes: `Open` starts one and waits,
 * `Start` taps the start tile, and `Play` or the autoplay flag hits the notes. Taps go in as
 * pointer events at screen places, so the way from finger to note is tested too. `Scene`, `Game`
 * and `Lanes` look up the current scene at each use. Heights are pixels from the middle of the
 * screen, with up as positive.
 */
using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Gameplay.TapDriven;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Game.Results;
using Game.Social;
using Stage;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Storage;
using GameScenes = Game.Core.Scenes;

namespace Game.Tests.Gameplay;

public sealed class EarlierGamesTests : IDisposable
{
    private const int Minuet = 5, FurElise = 8;

    /// <summary>Where the visible line is, in pixels from the middle of the screen.</summary>
    private const float Line = -480;

    private readonly SceneRig rig = new();

    /// <summary>
    /// Looked up at each use, because a test may open several scenes and a kept reference would
    /// point to one that is gone.
    /// </summary>
    private static MainGameSceneControllerSyncOp3 Scene => SceneTree.Find<MainGameSceneControllerSyncOp3>()!;

    private static TapDrivenGame Game => Scene.gamelogic;

    private static TapDrivenField Lanes => Game.field;

    [Theory]
    [InlineData(EarlierEngine.Previous, Minuet, 136)]
    [InlineData(EarlierEngine.Oldest, FurElise, 257)]
    public void A_song_is_played_to_its_end_and_begins_anew(EarlierEngine engine, int song, int tiles)
    {
        var today = DailyQuestService.Instance.GetCurrentQuest()!;
        // Other tests may have done the day's tasks.
        today.status = DailyQuestStatus.Running;
        // The target is five points per tile, such as 680 for 136 tiles, so the task is done only
        // when the song is played through without a miss.
        var task = today.Row!;
        (task.paramEffect, task.typeParam, task.paramValue) = ("SCORE", "COMPARE", 5 * tiles);
        Open(engine, song);
        // Set after opening and before the start, so that no note has to be tapped.
        GameConsts.isPlayAuto = true;
        // Collects, for each hit, how far the music is from the time written for the note. A
        // constant distance does no harm; only the spread is checked, which would grow if the
        // sections drifted.
        var apart = new List<float>();
        TapDrivenField.onTappedNote += Listen;
        Start();
        rig.Until(() => SongRun.Current.Stars == 3, "the third star", 120);
        // The event is static, and hits of the next round would go on filling the list.
        TapDrivenField.onTappedNote -= Listen;

        (SongRun.Current.TilesHit, SongRun.Current.Perfect).ShouldBe((tiles, tiles));
        Game.questFinishIcon!.hasCompleted.ShouldBeTrue("the day's task is done");
        (apart.Max() - apart.Min()).ShouldBeLessThan(0.03f, "notes and music stay together through all sections");

        rig.Until(() => Game.CurrentState == GameState.Paused, "the breath between two rounds");
        // Escape is pressed in the pause between rounds on purpose: the start of the next round is
        // already due and must wait for the answer.
        rig.Key(Stage.Platform.Key.Escape, true);
        rig.Seconds(4);
        Game.CurrentState.ShouldBe(GameState.Paused, "nothing runs on behind a question");
        SceneTree.Find<MessagePopup>()!.OnNoBtnClicked();
        // The hits go on from the first round and don't begin at zero.
        rig.Until(() => SongRun.Current.TilesHit > tiles, "the next round");

        void Listen(int mode)
        {
            // The last note in the list that can no longer be clicked is the one just hit.
            var note = Lanes.listNoteActive.FindLast(static note => !note.isClickable)!.data!;
            apart.Add(ChordaraNativeAudio.Instance.GetCurrentTimeInClip() - ChordaraSoundControlSyncOp3.GetFormTime(note.timeAppear));
        }
    }

    [Fact]
    public void Notes_come_to_the_height_at_which_the_player_taps()
    {
        Open(EarlierEngine.Previous);
        Start();
        Play(notes: 3, Line);
        Lanes.DistanTouchFalse.ShouldBe(0);

        // Two hundred pixels are forgiven three times.
        Play(notes: 3, Line + 200);
        Lanes.DistanTouchFalse.ShouldBe(0);
        // The fourth tap at the new height is the one that moves the notes, by about the 200
        // pixels between the old height and the new.
        Play(notes: 1, Line + 200);
        Lanes.DistanTouchFalse.ShouldBe(200, 30);
        // Only notes above the upper edge are checked: they can be moved without the player seeing
        // a jump.
        var unseen = Lanes.listNoteActive.FindAll(static note => note.posNative.Y > Lanes.GetTopPositionY());
        unseen.ShouldNotBeEmpty();
        unseen.ShouldAllBe(static note => note.Node.LocalPosition.Y == note.posNative.Y + Lanes.DistanTouchFalse);

        // Still tapping at the same height must not add another 200.
        Play(notes: 10, Line + 200);
        Lanes.DistanTouchFalse.ShouldBe(200, 30, "the player has what they want");
        // 3 + 3 + 1 + 10 taps, none lost by the move.
        SongRun.Current.TilesHit.ShouldBe(17);
    }

    [Fact]
    public void Notes_that_find_no_room_count_when_the_music_comes_to_them()
    {
        Open(EarlierEngine.Previous, FurElise);
        Start();
        // The first tap sets the height that later ones are measured against. Going from 300 above
        // the line down to it gives a shift of about -300.
        Play(notes: 1, Line + 300);
        while (Lanes.DistanTouchFalse == 0) Play(notes: 1, Line);
        Lanes.DistanTouchFalse.ShouldBe(-300, 40);

        var orders = Lanes.listNoteActive.ConvertAll(static note => note.data!.noteOrder);
        // Finds the first jump in the order numbers, which shows notes that got no tile: with 7,
        // 8, 10 it is index 2, for the missing 9. Without any jump `First` throws, so the test
        // cannot pass without having tried it.
        var gap = Enumerable.Range(1, orders.Count - 1).First(i => orders[i] > orders[i - 1] + 1);
        while (Lanes.GetLastNoteCanTouch()!.data!.noteOrder < orders[gap]) Play(notes: 1, Line);
        // The count reaches the number of the note after the gap without a tap, so the missing
        // ones were counted by the music.
        rig.Until(() => ChordaraGameplayData.Instance.InGamePointPress == orders[gap], "the silent notes", 1);
        Play(notes: 1, Line);
        ChordaraGameplayData.Instance.InGamePointPress.ShouldBe(orders[gap] + 1, "each counts once");
    }

    [Fact]
    public void A_lost_song_goes_on_for_diamonds_and_then_ends_with_its_result()
    {
        // Exactly the price of going on, as the balance of 0 further down shows.
        PlayerDataService.Instance.AddRuby(5);
        Open(EarlierEngine.Oldest);
        Start();
        Play(notes: 4, Line);
        var next = Lanes.GetLastNoteCanTouch()!;
        // Waits until the next note is low enough to be hit, so that the tap counts as a wrong
        // lane and not as an early one.
        rig.Until(() => next.Node.LocalPosition.Y < Lanes.GetPerfectLocation().Y, "the next note");
        // Two lanes on, round the end, is never the right lane: 3 becomes 1.
        Tap((next.indexColumn + 2) % 4, Line);
        SongRun.Current.LossReason.ShouldBe("wrong_note");

        rig.Until(() => Offer != null, "the offer");
        rig.Seconds(1);
        Offer!.ContinueGame();
        rig.Until(() => Game.CurrentState == GameState.Continue, "the way on");
        PlayerDataService.Instance.GetRuby().ShouldBe(0);
        // The note that was missed is asked for again; nothing is skipped by going on.
        Lanes.GetLastNoteCanTouch().ShouldBe(next);
        Play(notes: 2, Line);
        (Game.CurrentState, SongRun.Current.TilesHit).ShouldBe((GameState.Playing, 6));

        rig.Until(() => Offer != null, "the second offer");
        rig.Seconds(1);
        Offer!.FinishGame();
        rig.Until(() => SceneTree.Find<ResultSceneController>() != null, "the result");
        // One end is reported although the song was lost twice, since the first loss was bought
        // off.
        rig.Reasons.ShouldBe(["user_failed"]);
        SceneTree.Find<ResultSceneController>()!.counts.Take(3).Sum(static hits => int.Parse(hits.Text)).ShouldBe(6, "every hit is told");

        rig.Seconds(3);
        SceneTree.Find<ResultSceneController>()!.OnReplayClick();
        // Today's lanes may open with the start tile or with one of two tutorials, so any of them
        // will do.
        rig.Until(() => rig.Scene is { startTile.Node.IsVisible: true } or { musicTut.IsShown: true } or { tutImprov.IsShown: true }, "the song on today's lanes");
        SceneTree.Find<TapDrivenField>().ShouldBeNull();
    }

    [Fact]
    public void The_keys_of_the_lanes_play_here_too()
    {
        Open(EarlierEngine.Oldest);
        Start();
        for (var i = 0; i < 6; i++)
        {
            var note = Lanes.GetLastNoteCanTouch()!;
            // The same height as in `Play`, but the note is hit with the key of its column and no
            // pointer.
            rig.Until(() => note.Node.LocalPosition.Y + 240 - MiddleOfScreen <= Line, "a note");
            rig.Key(LaneKeys.Chosen[note.indexColumn], true);
            rig.Key(LaneKeys.Chosen[note.indexColumn], false);
        }
        (SongRun.Current.TilesHit, SongRun.Current.Perfect).ShouldBe((6, 6));
    }

    [Fact]
    public void A_box_beside_a_note_can_be_taken()
    {
        Open(EarlierEngine.Previous);
        GameConsts.isPlayAuto = true;
        Start();
        NoteBonus? box = null;
        // The box is kept from inside the condition, as it appears at some unknown moment. It is
        // taken once it has passed 200 pixels below the line.
        rig.Until(() => (box = Lanes.lineRoot.GetBelow<NoteBonus>()) != null && box.Node.LocalPosition.Y - MiddleOfScreen < Line - 200, "a box", 60);
        // Dividing by the width of a tile and cutting off the rest gives the lane.
        Tap((int)(box!.Node.LocalPosition.X / Lanes.TileWidth), Line);
        (GlobalService.Instance.boxEventInGame, Game.CurrentState).ShouldBe((1, GameState.Playing));
    }

    [Theory]
    [InlineData(0, "You", "150")]
    [InlineData(120, "Ann", "120")]
    public void The_next_friend_to_pass_is_told_or_else_the_own_best(int friend, string name, string score)
    {
        PlayerDataService.Instance.GetPlayerData().SetSongData($"{Minuet}", new PlayerSongModel { id = Minuet, score = 150, scoreMult = 150 });
        // A friend score of 0 stands for an empty list, which leaves only the own best of 150 to
        // beat.
        LevelRankingService.Instance.infoAllSong.DicSong[$"{Minuet}"] = new InfoInASong($"{Minuet}", friend == 0 ? [] : [new InfoPlayerInSong { player_id = "ann", player_name = "Ann", score = friend }]);
        Open(EarlierEngine.Previous);
        Lanes.nextFriend!.Node.IsVisible.ShouldBeTrue();
        (Lanes.nextFriend.lbName!.Text, Lanes.nextFriend.lbScore!.Text).ShouldBe((name, score));

        GameConsts.isPlayAuto = true;
        Start();
        rig.Until(() => Lanes.listNoteActive.Exists(static note => note.avatarMarker is { IsOn: true }), "the mark on a note", 60);
        // The mark comes shortly before the score is reached: for 150, between 135 and 150.
        SongRun.Current.Score.ShouldBeInRange(int.Parse(score) - 15, int.Parse(score));
    }

    [Fact]
    public void A_song_that_is_only_listened_to_counts_for_nothing()
    {
        Open(EarlierEngine.Previous);
        Game.PlayAutoGame();
        // The engine's own star shows that a section was really played, so the zeros below are not
        // those of a song that never ran.
        rig.Until(() => ChordaraGameplayData.Instance.Star == 1, "the end of a section", 60);
        rig.Key(Stage.Platform.Key.Escape, true);
        rig.Seconds(1);
        SceneTree.Find<MessagePopup>()!.OnYesBtnClicked();
        rig.Until(() => SceneTree.Find<ResultSceneController>() != null, "the result");
        (Counter.score, Counter.star, SongRun.Current.TilesHit).ShouldBe((0, 0, 0));
        PlayerDataService.Instance.GetSongData(SceneRig.Song(Minuet)).ShouldBeNull();
    }

    [Theory]
    [InlineData("DEFAULT")]
    [InlineData("POPULAR")]
    public void A_song_of_a_pack_can_be_tried_for_a_while(string theme)
    {
        // Has to be stored before the scene opens, which picks its theme then.
        Preferences.SetText(ProfileKeys.ThemeOverride, theme);
        // Packs may name songs that have no data; those are passed over.
        var song = ConfigManager.Instance.configSongPack!.records.SelectMany(static pack => pack.SongIDs)
            .Select(static id => ConfigManager.Instance.configSongData!.GetSongDataItemById(int.Parse(id))).First(static song => song != null)!;
        EarlierGames.Open(song, mode: GAME_PLAY_MODE.TRIALTHEMES);
        GameConsts.isPlayAuto = true;
        // The helper `Open` has no mode to pass on, so only its waiting is used here.
        WaitForSong();
        Start();
        rig.Until(static () => Scene.trial.IsOffering, "the offer", 60);
        // The offer comes at the end of the trial time, measured in played time.
        ChordaraGameplayData.Instance.timeInGamePlay.ShouldBe(Scene.trial.trialTime, 0.1f);
        rig.Key(Stage.Platform.Key.Escape, true);
        // Here Escape leads home at once, with no question to answer first.
        rig.Until(static () => SceneTree.Find<MainGameSceneControllerSyncOp3>() == null, "the way home");
    }

    [Fact]
    public void Every_theme_brings_its_place_and_its_notes()
    {
        var faults = new List<string>();
        Log.Written += Listen;
        // The names are copied first, so the loop does not run over a live list while scenes are
        // opened.
        foreach (var name in Templates.Names.Where(static name => name.StartsWith(ThemeTemplates.Folder, StringComparison.Ordinal)).ToArray())
        {
            // The preference wants the bare name, so the folder in front is cut off.
            Preferences.SetText(ProfileKeys.ThemeOverride, name[ThemeTemplates.Folder.Length..]);
            Open(EarlierEngine.Previous);
            var theme = ChordaraGameplayData.Instance.currentThemes!;
            theme.Node.Name.ShouldBe(name);
            // It is drawn aside, in no time of the stage's.
            rig.Until(() => theme.place != null, $"the place of {name}", 600);
            // Themes without notes of their own are not held to a type.
            if (theme.isHaveStyleNote()) Lanes.listNoteActive[0].ShouldBeOfType(theme.notes[0].GetType());
            GameConsts.isPlayAuto = true;
            Start();
            rig.Until(() => SongRun.Current.TilesHit > 6, "the first notes");
            // The phases of the background are called up by hand, so all six are seen without
            // playing that far.
            for (var star = 1; star <= 6; star++)
            {
                MessageBus.Annouce(MessageBusType.ActionPhaseBG, star);
                rig.Seconds(0.5);
            }
            SceneManager.Instance.OpenScene(GameScenes.MergeSceneUI_3);
            // The old scene must be gone, or the next round would find it instead of its own.
            rig.Until(static () => SceneTree.Find<MainGameSceneControllerSyncOp3>() == null, "the way home");
        }
        Log.Written -= Listen;
        faults.ShouldBeEmpty();

        void Listen(LogLine line)
        {
            // Only exceptions count as faults. They are gathered and checked at the end, so one
            // broken theme doesn't hide the others.
            if (line.Level == LogLevel.Exception) faults.Add(line.ToString());
        }
    }

    public void Dispose() => rig.Dispose();

    /// <summary>
    /// A pop-up that is closed but kept counts as none, so the wait for a second offer does not end
    /// on the first.
    /// </summary>
    private static ContinuePopUpControllerSyncOp3? Offer => SceneTree.Find<ContinuePopUpControllerSyncOp3>(hidden: false);

    private void Open(EarlierEngine engine, int song = Minuet)
    {
        EarlierGames.Open(SceneRig.Song(song), engine);
        WaitForSong();
    }

    private void WaitForSong()
    {
        // The scene exists before the song can be played; this state is the one to wait for.
        rig.Until(() => SceneTree.Find<MainGameSceneControllerSyncOp3>() is { currentState: UIState.TransitioningToGamePlay }, "the song");
        rig.Seconds(1.5);
    }

    private void Start()
    {
        // The start tile stands in a lane that is worked out from its place, and is tapped at the
        // middle of the screen.
        Tap((int)(Lanes.startObj.Node.LocalPosition.X / Lanes.TileWidth), 0);
        Game.CurrentState.ShouldBe(GameState.Playing);
    }

    /// <summary>Taps each note when its middle is at that height.</summary>
    private void Play(int notes, float height)
    {
        for (var i = 0; i < notes; i++)
        {
            // Fetched anew for each tap, since the hit before has moved the turn to the next note.
            var note = Lanes.GetLastNoteCanTouch()!;
            // The middle of a note is 240 above its position. Taking away the middle of the screen
            // turns this into the scale that `height` uses.
            rig.Until(() => note.Node.LocalPosition.Y + 240 - MiddleOfScreen <= height, "a note");
            Tap(note.indexColumn, height);
        }
    }

    /// <summary>
    /// The screen is 1920 high in these units, so its middle is 960 below the upper edge.
    /// </summary>
    private static float MiddleOfScreen => Lanes.GetTopPositionY() - 960;

    private void Tap(int lane, float height)
    {
        // Lanes are 245 wide around the middle at 540: lane 0 is tapped at 172.5, lane 3 at 907.5.
        var place = new Vector2(540 + 245 * (lane - 1.5f), 960 + height);
        PointerHub.Press(0, place, (long)(Time.RealNow * 1e9));
        PointerHub.Release(0, place, (long)(Time.RealNow * 1e9));
        // One frame has to pass before the game has dealt with the tap and the callers can look at
        // the outcome.
        rig.Seconds(1 / 60d);
    }
}
