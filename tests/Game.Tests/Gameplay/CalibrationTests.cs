using Game.App;
using Game.Config;
using Game.Gameplay.Scene;
using Game.Tests.App;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Storage;
using Stage.Ui;
using GameScenes = Game.Core.Scenes;

namespace Game.Tests.Gameplay;

public sealed class CalibrationTests : IDisposable
{
    private readonly NavigationStage stage = new();
    private readonly SyncMusicPopup popup;

    public CalibrationTests()
    {
        Preferences.DeleteAll();
        SceneManager.Instance.OpenPopup(GameScenes.SyncMusicPopup);
        stage.Until(() => SceneTree.Find<SyncMusicPopup>() is { startMoving: true }).ShouldBeTrue();
        popup = SceneTree.Find<SyncMusicPopup>()!;
    }

    private static float Saved => Preferences.GetFloat(GameConsts.NORMAL_SYNC, -1);

    public void Dispose() => stage.Dispose();

    /// <summary>A player who hears the bell late taps late, at any moment between two frames.</summary>
    [Theory]
    [InlineData(0.137, 0.137f)]
    [InlineData(0.62, 0.62f)]
    [InlineData(-0.05, 0)]
    [InlineData(1.06, 1)]
    public void The_delay_of_a_tap_is_measured_to_the_millisecond(double late, float delay)
    {
        stage.Seconds(3);
        var clock = popup.audioSource.Clock;
        // The first bell whose late echo is still to come.
        var round = Math.Ceiling((clock.Now - SyncBeat.BellAt - late) / SyncBeat.Length);
        var wait = round * SyncBeat.Length + SyncBeat.BellAt + late - clock.Now;
        var tapAt = Time.RealNow + wait;
        while (Time.RealNow < tapAt) stage.Frames();
        Tap("Pad", tapAt);
        popup.currentValue.ShouldBe(delay, 0.001f);
    }

    [Fact]
    public void A_value_is_kept_when_it_is_saved_and_asked_about_when_it_would_be_lost()
    {
        popup.syncTimeTxt.Text.ShouldBe("0.030");
        popup.ButtonIncrease_OnClick();
        popup.ClosePopup();
        popup.confirmPopup.IsOn.ShouldBeTrue();
        popup.YesChange();
        Saved.ShouldBe(0.04f, 0.0001f);
        stage.Seconds(1);
        popup.startMoving.ShouldBeFalse();

        // Back to the usual value is a change too.
        SceneManager.Instance.OpenPopup(GameScenes.SyncMusicPopup);
        stage.Seconds(2);
        var again = SceneTree.Find<SyncMusicPopup>()!;
        again.ButtonReset_OnClick();
        again.ClosePopup();
        again.confirmPopup.IsOn.ShouldBeTrue();
    }

    [Fact]
    public void A_held_button_goes_on_by_itself_up_to_the_end()
    {
        popup.OnIcrDown();
        popup.OnDcrDown();
        stage.Seconds(0.4);
        popup.currentValue.ShouldBe(0.04f, 0.0001f);
        stage.Seconds(3);
        popup.currentValue.ShouldBe(1);
        popup.OnIcrUp();
        popup.OnDcrDown();
        popup.currentValue.ShouldBe(0.99f, 0.0001f);
    }

    [Fact]
    public void The_beat_rests_while_the_player_looks_elsewhere()
    {
        foreach (var notice in (AppNotice[])[AppNotice.FocusLost, AppNotice.Paused]) SceneTree.Notify(notice);
        stage.Seconds(1);
        (popup.startMoving, popup.audioSource.IsPlaying).ShouldBe((false, false));
        SceneTree.Notify(AppNotice.Resumed);
        stage.Seconds(0.4);
        (popup.startMoving, popup.audioSource.IsPlaying).ShouldBe((true, true));
    }

    private void Tap(string name, double at)
    {
        var place = popup.Node.FindBelow(name)!.Box().OnScreen.Center;
        PointerHub.Press(0, place, (long)(at * 1e9));
        PointerHub.Release(0, place, (long)(at * 1e9));
        stage.Frames();
    }
}
