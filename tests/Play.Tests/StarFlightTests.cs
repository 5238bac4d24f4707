using Game.Config;
using Game.Gameplay.Engine;

namespace Game.Tests.Gameplay;

public sealed class StarFlightTests
{
    [Fact]
    public void OnlyTheLastOfSeveralStarsLands()
    {
        using var rig = new PlayRig();
        AbTests.Enter(ABName.AB_ANIM_STAR_CROWN_3D);
        var flight = rig.Engine.Node.GetBelow<StarCrown3DController>()!;
        var landed = new List<int>();
        void Land() => landed.Add(flight.currentStar);
        StarCrown3DController.OnRunEffectComplete += Land;
        for (var star = 1; star <= 4; star++)
        {
            StarCrownManager.Instance.UpdateStar(star, true);
            rig.Stage.Seconds(0.1);
            (flight.star.Node.IsOn, flight.crown.Node.IsOn).ShouldBe((star < 4, star == 4));
        }
        rig.Stage.Seconds(1.9);
        StarCrownManager.Instance.UpdateStar(4, true);
        rig.Stage.Seconds(1);
        StarCrown3DController.OnRunEffectComplete -= Land;
        landed.ShouldBe([4]);
        flight.crown.Node.IsOn.ShouldBeFalse();
        var slot = flight.listTargetSprite[3].Position;
        (flight.crown.Node.Position - slot).Length().ShouldBeLessThan(0.01f);
    }
}
