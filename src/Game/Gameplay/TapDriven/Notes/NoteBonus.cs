using System.Numerics;
using Game.Analytics;
using Game.Charts;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>An event's box. It follows a note, two lanes beside it, and is gone when it was taken or missed.</summary>
public sealed class NoteBonus : NoteBase
{
    private const float Gone = 0.1f, FadeSeconds = 0.1f, Missed = 300;

    public BonusType bonusType;

    /// <summary>What it lies in.</summary>
    public SpriteRenderer? body;

    /// <summary>The note beside which it stays.</summary>
    public NoteBase? noteFollow;

    private Vector3 followed;

    public event Action<NoteBonus>? Taken;

    [Template(nameof(NoteBonus))]
    private static void Build(Node node)
    {
        var box = node.Add<NoteBonus>();
        box.isBonus = true;
        var look = NoteLook.Begin(box);
        box.body = look.Picture("Glass", "tiles/box", LaneOrder.Tiles + 3);
        box.spriteRenderer = look.Picture("Box", "tiles/box-icon", LaneOrder.Tiles + 4);
        box.spriteRenderer.Node.LocalPosition = new Vector3(0, 2.4f, 0);
    }

    public override void Setup(NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column, bool isSilentNote) =>
        base.Setup(data, spawnPos, coffLoop, tileIndex, Beside(column), isSilentNote);

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        if (isFinish) return;
        FinishBox();
        AnalyticsHelper.Instance.LogNormalAnalytic("EventBox_Click");
        GlobalService.Instance.boxEventInGame++;
        SongRun.Current.BonusTiles++;
        Taken?.Invoke(this);
    }

    public void FinishBox()
    {
        isFinish = true;
        spriteRenderer.FadeTo(Gone, FadeSeconds);
        body?.FadeTo(Gone, FadeSeconds);
    }

    protected override void Update()
    {
        if (noteFollow is not { IsDestroyed: false } note || note.data != data)
        {
            Node.Destroy();
            return;
        }
        var place = note.Node.LocalPosition;
        if (isFinish || place == followed) return;
        followed = place;
        Node.LocalPosition = new Vector3(Field.TileWidth * Beside(note.indexColumn), place.Y, 0);
    }

    /// <summary>It has left the screen.</summary>
    /// <param name="bottom">The screen's lower edge.</param>
    public void FinishBelow(float bottom)
    {
        if (!isFinish && bottom - Missed > Node.LocalPosition.Y) FinishBox();
    }

    private static int Beside(int column) => column < 2 ? column + 2 : column - 2;
}
