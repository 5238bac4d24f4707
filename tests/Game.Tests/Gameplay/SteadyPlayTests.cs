using Game.Gameplay.Engine;

namespace Game.Tests.Gameplay;

public sealed class SteadyPlayTests
{
    [Fact]
    public void AllocatesNothing()
    {
        using var rig = new PlayRig();
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(300, every: 0.15), 60);
        rig.PlayTo(17);
        var before = GC.GetAllocatedBytesForCurrentThread();
        rig.Stage.Frames(600);
        (GC.GetAllocatedBytesForCurrentThread() - before).ShouldBe(0);
        rig.Grades.ShouldAllBe(grade => grade == HitPrecision.PERFECT);
    }
}
