using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Answers every hit with light where its lane crosses the line: a flash, a ring and sparks. The better the hit, the more.</summary>
public sealed class HitLights : Component
{
    private const float FlashTime = 0.22f, RingTime = 0.35f;
    private static readonly Tint fever = Tint.FromRgb(0xFF7AD9);

    private readonly Lane[] lanes = new Lane[GamePlayCore.MAX_LANE];
    private GamePlayCore gamePlay = null!;

    private sealed class Lane
    {
        public required Node Node;
        public required SpriteRenderer Flash, Ring;
        public required Particles Sparks;
        public float Age = RingTime, Strength;
    }

    /// <param name="view">Travels with the camera.</param>
    public static void Build(Node view)
    {
        var node = new Node("HitLights", view);
        var lights = node.Add<HitLights>();
        for (var i = 0; i < lights.lanes.Length; i++)
        {
            var lane = new Node($"Lane{i}", node);
            lights.lanes[i] = new Lane
            {
                Node = lane,
                Flash = Light(lane, "fx/hit", LaneOrder.Hits),
                Ring = Light(lane, "fx/ring", LaneOrder.Hits),
                Sparks = new Node("Sparks", lane).Add<Particles>(Scatter),
            };
        }
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        NoteHitPrecisionLogic.OnTileHit_PointerDown += Shine;
    }

    protected override void Disabled() => NoteHitPrecisionLogic.OnTileHit_PointerDown -= Shine;

    protected override void Update()
    {
        foreach (var lane in lanes)
        {
            if (lane.Age >= RingTime) continue;
            lane.Age += Time.Delta;
            Pose(lane);
        }
    }

    private static SpriteRenderer Light(Node lane, string art, int order) => new Node(art, lane).Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Sprite(art);
        it.Blend = Blend.Additive;
        it.Order = order;
        it.Alpha = 0;
    });

    internal static void Scatter(Particles it)
    {
        it.Sprite = Art.Sprite("fx/spark");
        it.Blend = Blend.Additive;
        it.Order = LaneOrder.Hits + 1;
        it.IsLocal = true;
        it.PlaysOnShow = false;
        it.Limit = 40;
        it.Shape = ParticleShape.Circle(0.5f) with { Direction = 90, Spread = 100 };
        it.Speed = new Between(5, 12);
        it.Size = new Between(0.26f, 0.56f);
        it.Lifetime = new Between(0.4f, 0.75f);
        it.Spin = new Between(-200, 200);
        it.Gravity = new Vector2(0, -6);
        it.SpeedOverLife = new Curve((0, 1), (0.4f, 0.45f), (1, 0.2f));
        it.SizeOverLife = new Curve((0, 1), (0.4f, 0.8f), (1, 0));
    }

    private void Shine(TileBase tile, Vector2 position, HitPrecision grade)
    {
        if ((uint)tile.lane >= lanes.Length) return;
        var lane = lanes[tile.lane];
        var isFever = gamePlay.IsInFeverMode();
        var colour = isFever ? fever : grade == HitPrecision.PERFECT ? gamePlay.tileProvider!.HitLight : gamePlay.tileProvider!.OtherLight;
        var line = gamePlay.perfectLine!.Position;
        lane.Node.Position = new Vector3(gamePlay.GetLaneX(tile.lane) + (tile.LanesWide - 1) * 0.5f * gamePlay.tileSizeX, line.Y, 0);
        lane.Strength = grade switch { HitPrecision.PERFECT => 1, HitPrecision.GREAT => 0.75f, HitPrecision.GOOD => 0.55f, _ => 0.4f };
        lane.Age = 0;
        lane.Flash.Colour = lane.Ring.Colour = colour;
        if (!isFever && grade == HitPrecision.PERFECT) lane.Flash.Colour = Tint.White;
        lane.Sparks.Colour = Tint.White;
        lane.Sparks.OtherColour = colour;
        lane.Sparks.Emit((int)(4 + 6 * lane.Strength));
        Pose(lane);
    }

    private static void Pose(Lane lane)
    {
        var flash = Math.Min(lane.Age / FlashTime, 1);
        lane.Flash.Alpha = lane.Strength * (1 - flash * flash);
        lane.Flash.Node.LocalScale = new Vector2(0.6f + 0.4f * Ease.OutCubic.At(flash));

        var ring = Math.Min(lane.Age / RingTime, 1);
        lane.Ring.Alpha = 0.9f * lane.Strength * (1 - ring);
        lane.Ring.Node.LocalScale = new Vector2(0.63f + 0.68f * Ease.OutCubic.At(ring));
    }
}
