using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Names the key of each lane above the line until the song is under way.</summary>
public sealed class LaneKeyNames : Component
{
    private const float AboveLine = 0.55f, PlateAlpha = 0.55f, StaysFor = 4, FadesFor = 1;

    private readonly List<(SpriteRenderer Plate, WorldText Name)> marks = [];
    private GamePlayCore engine = null!;

    internal static void Build(GamePlayCore engine, Key[] keys) => new Node("KeyNames", engine.cam!.Node).Add<LaneKeyNames>(names =>
    {
        names.engine = engine;
        foreach (var key in keys) names.marks.Add(Mark(new Node("Key", names.Node), key));
    });

    protected override void Started()
    {
        Place(null);
        engine.OnGameStart += FadeOut;
        MessageBus.Instance.Subscribe(MessageBusType.SyncLineChanged, Place);
    }

    protected override void Destroyed()
    {
        engine.OnGameStart -= FadeOut;
        MessageBus.Instance.Unsubscribe(MessageBusType.SyncLineChanged, Place);
    }

    private static (SpriteRenderer Plate, WorldText Name) Mark(Node node, Key key) => (
        node.AddPlate(new Vector2(0.62f), Tint.FromRgb(0x0B0D2E, PlateAlpha), LaneOrder.Lanes + 50),
        new Node("Name", node).Add<WorldText>(it =>
        {
            it.Text = LaneKeys.NameOf(key);
            it.Style = it.Style with { Size = 34, Weight = FontWeight.SemiBold };
            it.Order = LaneOrder.Lanes + 51;
        }));

    private void Place(Message? message)
    {
        for (var lane = 0; lane < marks.Count; lane++)
            marks[lane].Plate.Node.Position = new Vector3(engine.GetLaneX(lane), engine.perfectLine!.Position.Y + AboveLine, 0);
    }

    private void FadeOut(int loop)
    {
        engine.OnGameStart -= FadeOut;
        Tween.Number(1, 0, FadesFor, Show, this).Delay(StaysFor).OnDone(() => Node.IsOn = false);
    }

    private void Show(float part)
    {
        foreach (var (plate, name) in marks) (plate.Alpha, name.Alpha) = (PlateAlpha * part, part);
    }
}
