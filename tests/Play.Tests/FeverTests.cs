/*
 * Plays short runs on a PlayRig to check how fever mode is configured and when it starts and
 * stops. Each test builds its rig through WithFever, which enters the AB_FEVER_MODE5 data before
 * the engine wakes, since the fever settings are read from the engine straight after construction.
 * The timed test then drives the engine's clock by tapping notes and watches both the engine state
 * and the colour messages.
 */
using Game.Config;
using Game.Core;
using Stage.Drawing;

namespace Game.Tests.Gameplay;

public sealed class FeverTests
{
    /// <summary>
    /// The number before the bar is the streak. With "abc", with no bar at all ("40") or with no
    /// test entered (null) it stays at 30.
    /// </summary>
    [Theory]
    [InlineData("12|off", true, false, 12)]
    [InlineData("abc|off", true, false, 30)]
    [InlineData("12|on", true, true, 12)]
    [InlineData("40", true, false, 30)]
    [InlineData(null, false, false, 30)]
    public void TheTestSaysWhatItTakes(string? data, bool isOn, bool ignoresStreak, int streak)
    {
        using var rig = WithFever(data);
        (rig.Engine.fever!.enable, rig.Engine.fever.needSliceAnim, rig.Engine.fever.numKeepCombo).ShouldBe((isOn, ignoresStreak, streak));
    }

    [Fact]
    public void ARunOfPerfectHitsStartsItAndAMissEndsIt()
    {
        using var rig = WithFever("4|off", shields: 1);
        var colours = new List<Tint>();
        MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, message => colours.Add((Tint)message.data!));
        var notes = PlayRig.Notes(20);
        rig.Start(notes);
        // The first hit opens a run, the next four count, and the sixth is the first to notice.
        for (var i = 0; i < 7; i++) rig.TapNoteAt(2 + i * 0.5, notes[i]);
        rig.PlayTo(4.4);
        rig.Engine.IsInFeverMode().ShouldBeFalse();
        rig.PlayTo(5.1);
        rig.Engine.IsInFeverMode().ShouldBeTrue();
        rig.Engine.fever!.bgParticles.ShouldAllBe(particles => particles.IsPlaying);

        // Seven notes were tapped, the last at 5.0, so the one due at 5.5 goes by untouched. The
        // single shield takes that miss, which keeps the run alive while fever ends.
        rig.PlayTo(6.4);
        rig.Engine.shield!.IsShieldActive.ShouldBeTrue("the eighth tile was missed");
        rig.Engine.IsInFeverMode().ShouldBeFalse();
        rig.PlayFor(0.1);
        colours.ShouldBe([rig.Engine.fever.changeColor[0], Tint.White]);
    }

    private static PlayRig WithFever(string? data, int shields = 0)
    {
        // The hook has to be set before the constructor below runs. It is assigned on each call,
        // even for null data, so no earlier test's hook remains.
        PlayRig.BeforeWaking = _ =>
        {
            if (data != null) AbTests.Enter(ABName.AB_FEVER_MODE5, data);
        };
        return new PlayRig(shields: shields);
    }
}
