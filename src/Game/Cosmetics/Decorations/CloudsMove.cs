using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>A cloud that drifts across the stage and comes again after a while.</summary>
public sealed class CloudsMove : Component
{
    private const float HalfWay = 8;

    public SpriteRenderer rend = null!;

    /// <summary>Seconds from one side to the other.</summary>
    public float speed = 30;

    /// <summary>The longest rest between two ways.</summary>
    public float randomDelay = 25;

    private float rest;

    protected override void Update()
    {
        if ((rest -= Time.Delta) > 0) return;
        var place = Node.LocalPosition;
        place.X += 2 * HalfWay / speed * Time.Delta;
        if (place.X > HalfWay)
        {
            place.X = -HalfWay;
            rest = randomDelay * Random.Shared.NextSingle();
        }
        Node.LocalPosition = place;
    }
}
