/*
 * Checks the lessons shown to new players: explanation cards, hints after a miss, the practice
 * phase before the first song and the single practice tile. Most tests open song 1 on a SceneRig
 * and then either call a lesson directly or let tiles be missed until it appears. What has been
 * learnt is kept in Preferences, and the engine's playing state shows whether a lesson is holding
 * the game or has let it go on.
 */
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.Gameplay;

public sealed class LessonTests
{
    /// <summary>
    /// The stored number is a set of bits, one for each step: step 1 sets 1, step 2 sets 2 and step
    /// 3 sets 4.
    /// </summary>
    private const string Taught = "music_tut";

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 4)]
    public void A_card_stays_long_enough_to_be_read_and_comes_once(int step, int bit)
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        var closed = 0;
        rig.Scene.tutImprov!.ShowTut(step, () => closed++);
        rig.Seconds(1);
        // After one second closing is refused. After 3.2 seconds the first Close works, and the
        // second must not call back again.
        Close();
        closed.ShouldBe(0);
        rig.Seconds(2.2);
        Close();
        Close();
        closed.ShouldBe(1);

        // Shown once more by whatever mistake, it must not mark another step as known.
        rig.Scene.musicTut!.ShowTut(step, null);
        Preferences.GetInt(Taught).ShouldBe(bit);

        // Both lesson objects are asked to close, so the test need not know which of them shows
        // the card for this step.
        void Close()
        {
            rig.Scene.tutImprov.OnCloseClick();
            rig.Scene.musicTut!.OnCloseClick();
        }
    }

    [Fact]
    public void A_miss_in_the_first_game_is_pointed_at_and_forgiven()
    {
        using var rig = new SceneRig(isTutorialDone: false);
        rig.Open(SceneRig.Song(1));
        rig.Scene.startTile!.effectTouchTutorial!.IsVisible.ShouldBeTrue();
        rig.Start();
        var lesson = rig.Scene.tutImprov!;
        rig.Until(() => lesson._tutRevive.Node.IsVisible, "the hint");
        var lowest = GamePlayLoseLogic.Instance.GetLowestTile()!;
        // Lanes 2 and 3 belong to the right hand, 0 and 1 to the left.
        var hand = lowest.lane >= 2 ? lesson._rightHand : lesson._leftHand;
        hand.IsVisible.ShouldBeTrue();
        Math.Abs(hand.Position.X - lowest.Node.Position.X).ShouldBeLessThan(0.5f);

        // The hint is left standing for a while before the missed tile is tapped, which resumes
        // the game and hides the hand.
        rig.Seconds(1.5);
        rig.Tap(lowest.sprite!.Bounds.Center);
        (rig.Engine.isPlaying, hand.IsVisible).ShouldBe((true, false));
    }

    [Fact]
    public void A_first_game_in_phases_waits_at_its_first_tile_and_goes_on_with_a_tap()
    {
        using var rig = new SceneRig(isTutorialDone: false);
        // The choice of phases has to be made before Open, as the scene prepares its practice
        // notes while loading.
        ConfigManager.Instance.configsFrb!.TutorialFlow!.phases = true;
        rig.Open(SceneRig.Song(1));
        rig.Start();
        // With no tap the game stops at the first practice tile. It is held, not lost, and the
        // engine is on the tutorial's list of notes.
        rig.Seconds(5);
        (rig.Engine.isPlaying, rig.Engine.isEnded, rig.Engine.noteDatasTutorial).ShouldBe((false, false, rig.Scene.notesDataTut));

        rig.Tap(rig.Engine.activeTiles[0].sprite!.Bounds.Center);
        rig.Engine.isPlaying.ShouldBeTrue();
        // Autoplay takes over after the first tap, so that the practice goes on without a miss.
        rig.Engine.isAutoplay = true;
        rig.Seconds(5);
        (Counter.miss, Counter.tile_hit > 3).ShouldBe((0, true));

        // Whoever has understood goes on to the song, and begins it with nothing.
        SceneTree.Find<UITutorial2>()!.SkipButton_OnClick();
        (rig.Engine.isPlaying, Counter.score, rig.Engine.curListNote).ShouldBe((true, 0, rig.Engine.noteDatas));
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 0)]
    public void A_missed_companion_gets_the_other_hand_on_the_far_side(int lane, int other)
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        rig.Start();
        rig.Until(() => rig.Engine.activeTiles.Count > 0, "tiles");
        var tile = rig.Engine.activeTiles[0];
        (tile.lane, tile.noteData!.nodeID) = (lane, 96 + lane);
        // The hands are placed by the tile that was lost last, so it must be set before the lesson
        // is shown.
        rig.Engine.lastDieTile = tile;
        rig.Scene.musicTut!.ShowActionTut(2, null);

        // Step 2 uses the entry at index 1. Its first child points at the missed lane and its
        // third at the other hand's lane, at the far edge: 3 for lane 1 and 0 for lane 2.
        var hands = rig.Scene.musicTut.tutActions[1];
        hands.IsVisible.ShouldBeTrue();
        hands.Children[0].Position.X.ShouldBe(rig.Engine.GetLaneX(lane), 0.8f);
        hands.Children[2].Position.X.ShouldBe(rig.Engine.GetLaneX(other), 0.8f);
    }

    [Fact]
    public void The_practice_tile_falls_until_it_is_hit_on_the_line()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        // The start tile is put away so that the song is started by the lesson and not by that
        // tile.
        rig.Scene.startTile!.Hide();
        var lesson = Templates.Create(nameof(TutorialInGameManager), rig.Scene.Node).Get<TutorialInGameManager>()!;
        lesson.SetupTutorial();
        rig.Seconds(1.6);
        // A hit 3 units early counts only as GOOD, and the tile has to fall again. Just the
        // PERFECT hit on the line lets the song begin.
        Hit(above: 3);
        lesson.hitStatus.ShouldBe(HitPrecision.GOOD);
        rig.Seconds(2);
        Hit(above: 0);
        lesson.hitStatus.ShouldBe(HitPrecision.PERFECT);
        rig.Seconds(1.6);
        rig.Engine.isPlaying.ShouldBeTrue();

        void Hit(float above)
        {
            // Waiting for a tile that is not hit keeps the second call from tapping the one just
            // used; the tap comes once its top edge is no more than the given height above the
            // line.
            rig.Until(() => !lesson.tileTur.isHit && lesson.tileTur.sprite.Bounds.Top <= rig.Engine.perfectLine!.Position.Y + above, "the tile");
            rig.Tap(lesson.tileTur.sprite.Bounds.Center);
        }
    }
}
