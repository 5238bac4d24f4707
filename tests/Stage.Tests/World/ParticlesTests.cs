using System.Numerics;
using Stage.Nodes;
using Stage.World;

namespace Stage.Tests.World;

public sealed class ParticlesTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(60, 100, 1, 60)]
    [InlineData(500, 40, 1, 40)]
    [InlineData(7, 100, 2, 14)]
    public void Keeps_as_many_in_flight_as_rate_lifetime_and_limit_allow(float rate, int limit, float lifetime, int expected)
    {
        var sparks = Add(it => (it.Rate, it.Limit, it.Lifetime, it.Loops) = (rate, limit, lifetime, true));
        stage.Seconds(4);
        sparks.Count.ShouldBeInRange(expected - 1, expected + 1);

        sparks.Stop();
        sparks.IsActive.ShouldBeTrue();
        stage.Seconds(lifetime + 0.1);
        (sparks.Count, sparks.IsActive).ShouldBe((0, false));
    }

    [Fact]
    public void Bursts_come_at_their_time_in_every_round_and_with_children()
    {
        var sparks = Add(it =>
        {
            it.PlaysOnShow = false;
            (it.Duration, it.Lifetime, it.Loops) = (0.5f, 10, true);
            it.Bursts = [new ParticleBurst(0, 3), new ParticleBurst(0.2f, 2, Cycles: 2, Interval: 0.1f)];
        });
        var child = new Node("child", sparks.Node).Add<Particles>(it =>
        {
            (it.PlaysOnShow, it.Lifetime, it.Bursts) = (false, 10, [new ParticleBurst(0, 1)]);
        });
        stage.Frames(5);
        sparks.Count.ShouldBe(0);

        sparks.Play();
        stage.Frames();
        (sparks.Count, child.Count).ShouldBe((3, 1));
        stage.Seconds(0.45);
        sparks.Count.ShouldBe(7);
        stage.Seconds(0.5);
        (sparks.Count, child.Count).ShouldBe((14, 1));
    }

    [Fact]
    public void Live_particles_can_be_changed_and_ended_from_outside()
    {
        var sparks = Add(it => (it.Speed, it.Lifetime, it.Seed) = (0, 5, 1));
        sparks.Emit(3);
        sparks.Live[0].Remaining = 0;
        sparks.Live[1].Velocity = new Vector2(6, 0);
        stage.Seconds(0.5);
        sparks.Count.ShouldBe(2);
        sparks.Live.ToArray().Max(particle => particle.Position.X).ShouldBe(3, 0.01);
    }

    [Fact]
    public void A_seed_makes_every_showing_alike()
    {
        var sparks = Add(it => (it.Rate, it.Seed, it.PlaysOnShow) = (50, 3, false));
        var first = Show();
        first.ShouldBe(Show());
        first.Length.ShouldBeGreaterThan(10);

        Vector2[] Show()
        {
            sparks.Stop(clear: true);
            sparks.Play();
            stage.Seconds(0.4);
            return sparks.Live.ToArray().Select(particle => particle.Position).ToArray();
        }
    }

    private Particles Add(Action<Particles> setup) => stage.Scene.Add("Sparks").Add(setup);
}
