using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.TapDriven;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class PrecisionLabelTests
{
    [Fact]
    public void LabelsTakeTurnsUntilTheirLayoutIsHidden()
    {
        using var rig = new PlayRig();
        var control = rig.Engine.Node.GetBelow<PerfectControl>()!;
        var labels = control.lstPerfect;
        var shown = new List<int>();
        control.onShowStatus += shown.Add;
        foreach (var status in new[] { 3, 2, 1, 5, 0 }) control.ShowStatus(status);
        rig.Stage.Seconds(0.2);
        labels.Select(static label => Array.IndexOf(label.lstSprite, label.spriteImage.Sprite)).ShouldBe([0, 2, 1, 3]);

        control.Node.IsOn = false;
        control.ShowStatus(3);
        control.Node.IsOn = true;
        control.ShowStatus(3);
        shown.ShouldBe([3, 2, 1, 5, 0]);
    }

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(0, 160, 2)]
    [InlineData(0, 5000, 1)]
    [InlineData(400, 0, 1)]
    public void ATapNoteIsMeasuredInPixels(float pressed, float note, int expected)
    {
        ConfigManager.Instance.configs = new GameConfigModel { DISTANCE_WITH_NOTE = 400, DISTANCE_PERFECT = 100, DISTANCE_GOOD = 200 };
        var tap = new Node("Note") { LocalPosition = new Vector3(0, note, 0) }.Add<NoteSimple>();
        tap.GetModePerfect(default, new Vector3(0, pressed, 0)).ShouldBe(expected);
        ConfigManager.Reset();
    }
}
