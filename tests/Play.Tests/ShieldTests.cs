/*
 * Checks how shields take faults, how many a run gets, how long they last and how their quit
 * button behaves. Most tests let untapped tiles leave the screen or tap a wrong place at a set
 * time, then read the shield together with Counter and the rig's losses. Times follow from notes
 * that fall due every 0.5 s from 2 s on. The quit test adds a small scene of its own, since the
 * question is opened through the scene.
 */
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Nodes;
using Stage.Pointers;

namespace Game.Tests.Gameplay;

public sealed class ShieldTests
{
    /// <summary>A tile that is due at 2 s has left the screen by then.</summary>
    private const double FirstMiss = 2.72;

    [Fact]
    public void AShieldTakesFaultsForAWhileAndTheLastOneLeavesTheRunBare()
    {
        using var rig = new PlayRig(shields: 2);
        var shield = rig.Engine.shield!;
        rig.Start(PlayRig.Notes(40));
        rig.PlayTo(FirstMiss + 0.1);
        (shield.IsShieldActive, shield.RemainingShields, shield.textRemain.Text, shield.numberItem.Value).ShouldBe((true, 1, "x1", 3));
        // Tiles leave 0.72 s after they are due, so by 4.52 s three more have gone, those of 2.5,
        // 3 and 3.5 s. The shield already up covers them all, and continue_count stays at 1.
        rig.PlayTo(FirstMiss + 1.8);
        shield.numberItem.Value.ShouldBe(2);
        Counter.continue_count.ShouldBe(1, "faults behind a shield cost nothing");
        // By now the first shield has run out and a later fault has used the second, which raises
        // continue_count to 2. With none left, the next uncovered fault loses the run before 12 s.
        rig.PlayTo(7);
        (shield.IsShieldActive, shield.RemainingShields, Counter.continue_count).ShouldBe((true, 0, 2));
        rig.Losses.ShouldBeEmpty();
        rig.PlayTo(12);
        rig.Losses.Count.ShouldBe(1);
        GamePlaySceneController.reasonGameLose.ShouldBe("tile_go_out_of_screen");
        (shield.shieldIcon.IsOn, shield.exitBtn.Node.IsOn).ShouldBe((false, false));
    }

    [Fact]
    public void ATileThatAShieldPlaysIsNotPraised()
    {
        using var rig = new PlayRig(shields: 1);
        var effects = EffectGamePlayController.Build(rig.Engine.cam!.Node, null);
        rig.Start(PlayRig.Notes(10));
        rig.PlayTo(FirstMiss + 0.05);
        // The shield has just played the first tile, so its own mark is lit while the words of
        // praise stay off.
        effects.effectSaved!.Node.IsOn.ShouldBeTrue();
        effects.effectModeCool_Great.ShouldAllBe(static word => !word.Node.IsOn);
    }

    [Fact]
    public void AWrongTapThatAShieldTakesEndsThePerfectRunAndCounts()
    {
        using var rig = new PlayRig(shields: 2);
        var notes = PlayRig.Notes(10);
        rig.Start(notes);
        // Four perfect taps make a streak of 3, one less than their number.
        for (var i = 0; i < 4; i++) rig.TapNoteAt(2 + i * 0.5, notes[i]);
        rig.PlayTo(3.9);
        (Counter.current_perfect_streak, Counter.bad).ShouldBe((3, 0));
        // Two lanes on, counted round the four, is never the tile's own lane: 1 gives 3 and 3
        // gives 1. The tap comes 0.05 s before that tile is due.
        rig.TapAt(3.95, rig.LaneX((rig.TileOf(notes[4])!.lane + 2) % 4), rig.LineY + 0.5f);
        rig.PlayTo(3.98);
        (Counter.current_perfect_streak, Counter.bad, rig.Engine.shield!.RemainingShields).ShouldBe((0, 1, 1));
        rig.TileOf(notes[4])!.isShieldHit.ShouldBeFalse("it can still be played");
    }

    [Fact]
    public void ARevivedPlayerBeginsBehindAFreeShield()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(40);
        rig.Start(notes);
        rig.PlayTo(4);
        rig.Losses.Count.ShouldBe(1);
        // The order matters: the advert is finished, the run continued, and only a tap on the tile
        // that was missed sets the song going again.
        rig.Engine.JustFinishRewardAd();
        rig.Engine.Continue();
        rig.TapNoteAt(4.5, notes[0]);
        rig.PlayTo(4.6);
        // The rig gave no shields, yet one is active with 0 remaining: the free one is not taken
        // from the player's number.
        var shield = rig.Engine.shield!;
        (rig.Engine.isPlaying, shield.IsShieldActive, shield.RemainingShields, shield.uiShield.IsOn).ShouldBe((true, true, 0, false));
        shield.maxTimeInvicible.ShouldBe(3.325f, 0.001f);
    }

    /// <summary>
    /// A number from the test replaces the rig's 4, and unreadable data counts as 0; the boosted
    /// ones are added on top. So "none" with 2 gives 2, and no test with 1 gives 4 + 1 = 5.
    /// </summary>
    [Theory]
    [InlineData("3", 0, 3)]
    [InlineData("none", 2, 2)]
    [InlineData(null, 1, 5)]
    public void TheirNumberComesFromTheTestAndTheBooster(string? data, int boosted, int expected)
    {
        using var rig = new PlayRig(shields: 4);
        if (data != null) AbTests.Enter(ABName.AB_REVIVE_NUMBER, data);
        var shield = rig.Engine.shield!;
        shield.BoostedShields = boosted;
        shield.Setup();
        shield.RemainingShields.ShouldBe(expected);
        ConfigManager.Instance.configsFrb!.TutorialFlow = new TutorialFlowConfig { freeRevive = true };
        PlayerDataService.Instance.forceTutorial = true;
        // The number is worked out in Setup, so it runs again after the flags are set. Without
        // test data even the boosted shield is dropped, and 0 remain.
        shield.Setup();
        shield.RemainingShields.ShouldBe(data != null ? expected : 0, "the first song revives for free");
    }

    [Fact]
    public void ALongCountdownIsCut()
    {
        using var rig = new PlayRig(shields: 1);
        var shield = rig.Engine.shield!;
        // Setup reads this value, so it is set first. The 12 is cut to 9 on the counter, and the
        // shield itself lasts 0.65 s longer than that.
        shield.defaultMaxTime = 12;
        shield.Setup();
        (shield.maxTimerShown, shield.maxTimeInvicible).ShouldBe((9, 9.65f));
    }

    [Fact]
    public void TheQuitButtonAsksOnceAndTheSongWaits()
    {
        using var rig = new PlayRig(shields: 1);
        rig.Stage.Scene.Add("Scene").Add<AskingScene>();
        var shield = rig.Engine.shield!;
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(60));
        rig.PlayTo(2.9);
        // Taps are given relative to the camera, which moves with the song, so its position is
        // taken off the button's.
        var exit = shield.exitBtn.Node.Position - rig.Engine.cam!.Node.Position;
        rig.TapAt(3, exit.X, exit.Y);
        rig.PlayTo(4.5);
        (shield.tapQuit, rig.Engine.isPlaying, rig.Losses.Count).ShouldBe((true, false, 0));
        // The question is already open. That one answer leaves no popup behind shows that this
        // second call did not open another.
        shield.QuitGameplay();
        Answer(rig, "No");
        (shield.tapQuit, rig.Engine.run.State, SV_Root.Instance.HavePopup()).ShouldBe((false, RunState.AwaitingTap, false));
        // The rig has run to about 5.5 s by now, so a song that had kept playing would be well
        // past this.
        rig.Engine.elapsedTime.ShouldBeLessThan(4.1f, "the song waited for the answer");

        shield.QuitGameplay();
        rig.PlayFor(1);
        Answer(rig, "Yes");
        rig.Engine.isPlaying.ShouldBeFalse();
        rig.Ends.ShouldHaveSingleItem().Reason.ShouldBe("user_quit");
    }

    /// <summary>
    /// Presses and releases at the middle of the named button, then gives the game a second to act
    /// on it. The question must already be open.
    /// </summary>
    private static void Answer(PlayRig rig, string button)
    {
        var place = TouchStage.MiddleOf(SceneTree.FindNode("MessagePopup")!.FindBelow(button)!);
        PointerHub.Press(0, place, 0);
        PointerHub.Release(0, place, 0);
        rig.PlayFor(1);
    }

    /// <summary>
    /// Only AskToQuit does anything: it opens the real question with the caller's two actions. The
    /// other members are there to satisfy the interface.
    /// </summary>
    private sealed class AskingScene : Component, IGameScene
    {
        public bool IsEndLessPopupShowing => false;

        public bool IsReviveTileShowing => false;

        public bool isInSafetyNet { get; set; }

        public int numContinue => 0;

        public void ReloadTileSet() { }

        public void HideBoosters() { }

        public void AskToQuit(Action leave, Action stay) => QuitQuestion.Open(leave, stay);
    }
}
