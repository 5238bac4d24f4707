/*
 * Drives whole visits to the play scene through a SceneRig: choosing a song, loading, starting,
 * losing, reviving, pausing and reaching the result or the map. A test sets its profile and
 * configuration first, then calls Open and Start, and afterwards lets time pass with Seconds or
 * polls with Until and Await. The outcome is read from the scene, its engine, the static Counter
 * and the list of end reasons in rig.Reasons. Experiments and settings that the scene depends on
 * are therefore entered before Open.
 */
using Game.App;
using Game.Core;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Results;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Platform;

namespace Game.Tests.Gameplay;

public sealed class GamePlaySceneTests
{
    [Fact]
    public void The_first_song_is_loaded_started_played_and_kept_and_leads_to_the_map()
    {
        using var rig = new SceneRig(isTutorialDone: false);
        // Autoplay hits the tiles, which gives the run without a miss that the counters below
        // expect.
        GameConsts.isPlayAuto = true;
        var song = ConfigManager.Instance.configTutorialSongData!.GetSongDataItemById(-1)!;
        rig.Open(song);
        rig.Scene.textPercent.Text.ShouldBe("100%");
        rig.Scene.levelLoader.Node.IsOn.ShouldBeFalse();
        rig.Scene.uiBoost!.textSongName.isLongChar.ShouldBeFalse();
        // The key names show while the start tile waits and must be gone six seconds into the
        // song.
        SceneTree.Find<LaneKeyNames>(hidden: false).ShouldNotBeNull();

        rig.Start();
        rig.Engine.Node.GetBelow<BonusTileManager>()!.isActiveBonusBox.ShouldBeTrue();
        rig.Seconds(6);
        SceneTree.Find<LaneKeyNames>(hidden: false).ShouldBeNull();
        // The song is played in full here, so this wait gets a longer limit than the others.
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result", 120);
        rig.Seconds(3);

        // A song played to its end reports "user_quit" too, so the stars, misses and perfect hits
        // checked next are what tell a full run from an abandoned one.
        rig.Reasons.ShouldBe(["user_quit"]);
        (Counter.star, Counter.miss, Counter.pefect).ShouldBe((3, 0, Counter.totalTiles));
        var result = SceneTree.Find<ResultSceneController>()!;
        result.textScore.Text.ShouldBe(Counter.score.ToString("N0"));
        result.counts[0].Text.ShouldBe(Counter.pefect.ToString());
        PlayerDataService.Instance.GetSongData(song).ShouldNotBeNull().star.ShouldBe(3);
        PlayerDataService.Instance.isTutorialDone.ShouldBeTrue();

        // Pop-ups that open over the result have to be dismissed before its button is pressed.
        rig.PassPopUps();
        rig.Press(result.Node, "ToMap");
        rig.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "the map");
    }

    [Fact]
    public void Whoever_leaves_the_first_song_before_a_star_is_still_taught_in_the_next()
    {
        using var rig = new SceneRig(isTutorialDone: false);
        rig.Open(SceneRig.Song(1));
        // The run is ended straight after loading, without Start, so no star can have been won and
        // the tutorial must stay open.
        rig.Scene.EndGame("user_quit");
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
        rig.Seconds(1);
        PlayerDataService.Instance.isTutorialDone.ShouldBeFalse();
    }

    [Fact]
    public void Four_losses_can_be_revived_and_the_fifth_ends_the_run()
    {
        using var rig = new SceneRig();
        ConfigManager.Instance.configsFrb!.maxContinuePerGame = 4;
        // The balance is 50, one amount for each of the four offers that the loop accepts, so
        // rubies do not run out before the limit on continues is reached.
        PlayerDataService.Instance.AddRuby(5 + 10 + 15 + 20);
        rig.Open(SceneRig.Song(1));
        rig.Start();
        // A shield would absorb a missed tile. With the shields destroyed and the flag cleared,
        // leaving the tiles alone is enough to lose, and that is how the loop gets its next offer.
        foreach (var shield in SceneTree.FindAll<ShieldActivation>()) shield.Node.Destroy();
        rig.Engine.abtestShield = false;

        for (var offer = 0; offer < 4; offer++)
        {
            rig.Until(() => SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false) != null, $"offer {offer}");
            // Both counters hold the continues already used, so they read 0 at the first offer and
            // 3 at the fourth.
            rig.Seconds(1);
            (rig.Scene.numContinue, Counter.continue_count).ShouldBe((offer, offer));
            rig.Press(SceneTree.Find<ContinuePopUpAB_Apr1>()!.Node, "Continue");
            rig.Until(() => SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false) == null, "the offer's end");
            // Accepting the offer revives the run but does not restart it: the engine is no longer
            // ended, yet it plays only after a tap on the first tile that has not been hit.
            rig.Seconds(0.5);
            rig.Engine.isEnded.ShouldBeFalse();
            rig.Tap(rig.Engine.activeTiles.First(static tile => !tile.isHit).sprite!.Bounds.Center);
            rig.Engine.isPlaying.ShouldBeTrue();
        }

        // The fifth loss exceeds maxContinuePerGame, so no offer is waited for and the run ends by
        // itself with its own reason.
        rig.Until(() => rig.Reasons.Count > 0, "the end");
        rig.Reasons.ShouldBe(["saga_failed"]);
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
    }

    [Fact]
    public void The_offer_may_stand_on_the_lanes_as_a_tile_beside_the_score_to_beat()
    {
        using var rig = new SceneRig();
        AbTests.Enter(ABName.AB_CONTINUE_TILE);
        // The stored best of 1234 is the score to beat; the label checked after the loss shows
        // what is still missing from it, 1234 minus the current score.
        PlayerDataService.Instance.GetPlayerData().UpdateSongDataScore(1, 0, 2, 1234, false, "");
        rig.Open(SceneRig.Song(1));
        rig.Start();
        foreach (var shield in SceneTree.FindAll<ShieldActivation>()) shield.Node.Destroy();
        rig.Engine.abtestShield = false;

        Lose();
        rig.Scene.textNextScore.Text.ShouldBe((1234 - Counter.score).ToString());
        // The offer tile is given time to settle before the tap, in addition to the half second
        // already spent in Lose.
        rig.Seconds(0.7);
        rig.Tap(rig.Scene.reviveTile!.sprite.Bounds.Center);
        rig.Seconds(0.5);
        (rig.Engine.isEnded, rig.Scene.reviveTile.Node.IsVisible).ShouldBe((false, false));
        rig.Tap(rig.Engine.activeTiles.First(static tile => !tile.isHit).sprite!.Bounds.Center);
        rig.Engine.isPlaying.ShouldBeTrue();

        // This time the offer is left untouched. It runs out within six seconds and the run ends
        // with "user_failed", not with the "saga_failed" of a player who has used up the
        // continues.
        Lose();
        rig.Seconds(6);
        rig.Reasons.ShouldBe(["user_failed"]);

        // Nothing is tapped while this waits, so tiles pass the line and the run is lost without
        // further help.
        void Lose()
        {
            rig.Until(() => rig.Scene.reviveTile!.Node.IsVisible, "the offer");
            rig.Seconds(0.5);
        }
    }

    [Fact]
    public void Back_leads_to_the_map_while_the_song_still_loads()
    {
        using var rig = new SceneRig();
        // Choose is used in place of Open because the test must act during loading: Back is sent
        // as soon as the scene exists, before any start tile is awaited.
        rig.Choose(SceneRig.Song(1));
        rig.Until(() => rig.Scene != null, "the loading screen");
        rig.Scene.OnKeyBack();
        rig.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "the map");
    }

    [Theory]
    [InlineData("Retry")]
    [InlineData("Home")]
    public void A_song_that_fails_to_load_says_why_and_can_be_asked_for_again_or_left(string answer)
    {
        using var rig = new SceneRig();
        // The id and address are changed on a clone, not on the song that SceneRig.Song handed
        // out, and the working address is kept for the second attempt.
        var song = SceneRig.Song(1).Clone();
        var address = song.urlAudioFile;
        (song.id, song.urlAudioFile, song.troveID) = (900, "local_song/missing.ogg", "");
        rig.Choose(song);
        // The pattern is false while there is no scene, so the wait can begin before the scene has
        // been created.
        rig.Await(() => rig.Scene is { panelButtons.IsOn: true }, "the buttons", 60);
        rig.Scene.songLdState.ShouldBe(LoadingState.Error);
        rig.Scene.textLoading.Text.ShouldBe(Localization.Get("145"));

        // The address is put right on the same object that was chosen, so that Retry finds a file
        // that exists. For Home it makes no difference.
        song.urlAudioFile = address;
        rig.Press(rig.Scene.Node, answer);
        if (answer == "Retry") rig.Await(() => rig.Scene.startTile is { Node.IsVisible: true }, "the start tile");
        else rig.Until(() => SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3, "the home screen");
    }

    [Fact]
    public void Reaching_a_crown_saves_a_checkpoint_from_which_the_next_run_can_start()
    {
        using var rig = new SceneRig();
        GamePlaySceneController.IsShowCheckpoint.ShouldBeTrue();
        var song = SceneRig.Song(1);
        rig.Open(song);
        rig.Start();
        // The fifth star is set by hand, so the test need not play that far. It comes after Start
        // because the checkpoint is to hold a score above zero from a running game.
        StarCrownManager.Instance.UpdateStar(5, manual: true);
        var saved = PlayerDataService.Instance.GetPlayerData().GetSongCheckpoint(song.GetCorrectSongId()).ShouldNotBeNull();
        (saved.star, saved.score > 0).ShouldBe((5, true));

        // The old scene is remembered because it also had a visible start tile. Without the
        // comparison the wait below could be satisfied by the run that has just ended.
        var first = rig.Scene;
        rig.Scene.EndGame("user_quit");
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
        rig.Seconds(4.5);
        rig.PassPopUps();
        rig.Press(SceneTree.Find<ResultSceneController>()!.Node, "Again");
        rig.Until(() => rig.Scene is { startTile.Node.IsVisible: true } && rig.Scene != first, "the next run");
        // Two tiles now stand side by side: the ordinary start on lane 1 and the checkpoint start
        // on lane 3.
        rig.Seconds(1.2);
        (rig.Scene.startTile!.lane, rig.Scene.startTileCheckPoint!.lane).ShouldBe((1, 3));

        rig.Scene.themeShop!.Node.IsOn.ShouldBeTrue();
        rig.Tap(rig.Scene.startTileCheckPoint.sprite!.Bounds.Center);
        // A checkpoint start has two stages: the engine first skips ahead through the song and
        // only then begins to play, so both states are awaited in turn.
        rig.Until(() => rig.Engine.IsSkipping, "the rush to the checkpoint");
        rig.Scene.themeShop.Node.IsOn.ShouldBeFalse("tiles fall where the places stood");
        rig.Until(() => rig.Engine.isPlaying, "the start from the checkpoint");
        // The short pause lets the start take effect while the score is still exactly the saved
        // one. Five stars put the run in its second loop.
        rig.Seconds(0.2);
        (rig.Engine.currentLoop, Counter.score).ShouldBe((2, saved.score));
    }

    /// <summary>
    /// The cases are a plain loss of focus, a full pause with focus lost around it, and a hold-up
    /// of the program with no change of focus. All must leave the run halted but not ended.
    /// </summary>
    [Theory]
    [InlineData(AppNotice.FocusLost, AppNotice.FocusGained)]
    [InlineData(AppNotice.FocusLost, AppNotice.Paused, AppNotice.Resumed, AppNotice.FocusGained)]
    [InlineData(AppNotice.HeldUp)]
    public void A_player_who_was_away_goes_on_in_time_with_a_tap(params AppNotice[] notices)
    {
        using var rig = new SceneRig();
        GameConsts.isPlayAuto = true;
        rig.Open(SceneRig.Song(1));
        rig.Start();
        rig.Seconds(8);
        foreach (var notice in notices)
        {
            SceneTree.Notify(notice);
            rig.Seconds(notice == AppNotice.HeldUp ? 0.02 : 0.7);
        }
        (rig.Engine.isPlaying, rig.Engine.isEnded).ShouldBe((false, false));

        // Play does not resume by itself when the player returns; a tap on the next unhit tile
        // does it.
        rig.Tap(rig.Engine.activeTiles.First(static tile => !tile.isHit).sprite!.Bounds.Center);
        rig.Engine.isPlaying.ShouldBeTrue();
        rig.Seconds(5);
        // The engine's clock and the audio source's may differ by at most 0.05 seconds after five
        // seconds of play, so a resume that moved only one of them would fail here.
        rig.Engine.elapsedTime.ShouldBe((float)rig.Engine.source!.Time, 0.05f);
        (Counter.miss, rig.Engine.isEnded).ShouldBe((0, false));
    }

    /// <summary>Each key goes down as its tile crosses the line and up as the tile ends; big tiles are tapped.</summary>
    [Fact]
    public void Four_keys_play_a_song_to_its_end()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(14));
        Key[] keys = [Key.D, Key.F, Key.J, Key.K];
        // The start tile is played with the key of its own lane; D, F, J and K stand for lanes 0
        // to 3.
        rig.Key(keys[rig.Scene.startTile!.lane], true);
        rig.Key(keys[rig.Scene.startTile!.lane], false);
        rig.Engine.isPlaying.ShouldBeTrue();

        var done = 0;
        rig.Engine.OnTileHit_Completed += _ => done++;
        // Holds the tile for which each lane's key is down, or null when the key is up.
        var down = new TileBase?[4];
        // The loop also stops when the engine has ended, so a lost run reaches the checks below
        // instead of looping on.
        while (rig.Reasons.Count == 0 && !rig.Engine.isEnded)
        {
            var line = rig.Engine.perfectLine!.Position.Y;
            for (var lane = 0; lane < 4; lane++)
            {
                // Releasing comes before pressing, so one lane can finish a tile and take its next
                // in the same frame. Big and short tiles are let go one frame after the press;
                // others are held until their top is below the line.
                if (down[lane] is { } held && (held is BigTile or TileShort || held.GetYTop() < line))
                {
                    rig.Key(keys[lane], false);
                    down[lane] = null;
                }
                if (down[lane] != null || rig.Engine.activeTiles.Find(tile => tile.lane == lane && !tile.isHit) is not { } due) continue;
                // The key waits until the point half a tile above the node's position has come
                // down to the line. For instance, a node 1 below the line with a tileSizeY of 4 is
                // still too high, as its point is 1 above it.
                if (due.Node.Position.Y + rig.Engine.tileSizeY / 2 > line) continue;
                rig.Key(keys[lane], true);
                down[lane] = due;
            }
            rig.Seconds(1 / 60d);
        }

        // The lose reason is passed as the failure message, so a run that breaks off says why.
        rig.Reasons.ShouldBe(["user_quit"], GamePlaySceneController.reasonGameLose);
        (Counter.star, Counter.miss, Counter.continue_count).ShouldBe((3, 0, 0));
        // Tiles left out for overlapping are part of totalTiles but are never hit, so they are
        // subtracted.
        done.ShouldBe(Counter.totalTiles - Counter.tilesOverlap);
    }

    /// <summary>
    /// The value is rounded, not cut off: 0.999 already reads 100%, while 0.12345 reads 12%.
    /// </summary>
    [Theory]
    [InlineData(0.12345f, "12%")]
    [InlineData(0.999f, "100%")]
    [InlineData(1f, "100%")]
    public void Progress_reads_in_whole_per_cent(float part, string text) => GamePlaySceneController.PercentText(part).ShouldBe(text);
}
