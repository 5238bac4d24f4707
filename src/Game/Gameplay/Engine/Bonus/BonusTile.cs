using System.Numerics;
using Game.Charts;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A coin or diamond to be tapped after the last note. It belongs to no note, so it watches the screen by itself.</summary>
/// <remarks>Its parts stand in BonusTile.Template.cs.</remarks>
public sealed partial class BonusTile : TileShort
{
    public SpriteRenderer iconSprite = null!;
    public VisualState typeState = null!;
    public bool outScreen;
    public bool isVisible;

    public Action<BonusTile>? OnOutOfScreen;
    public Action<BonusTile, bool>? OnVisibleChanged;
    public Action<BonusTile>? OnReachSyncLine;

    public void Setup(float x, float y, int number, string type)
    {
        var engine = GamePlayCore.Instance;
        Setup(null, x, y, engine.TileSizeXForScale, engine.tileSizeY, engine.currentCameraSpeed, engine.CurrentScale, engine.syncLine, number);
        outScreen = isVisible = false;
        typeState.SetState(type == "diamond" ? 1 : 0, true);
        iconSprite.Alpha = 1;
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        var glass = sprite?.Sprite;
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        // The set's random pictures are for notes.
        if (sprite != null) sprite.Sprite = glass;
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        SetBoxSize(sizeX, sizeY, 0.5f * sizeY);
    }

    public override void DoHitEffect(Vector2 position) => sprite!.Alpha = iconSprite.Alpha = 0.2f;

    public override void LoseEffect()
    {
        base.LoseEffect();
        iconSprite.Blink();
    }

    protected override void Update()
    {
        if (GamePlayCore.GetInstance(false) is not { bottom: { } bottom, top: { } top }) return;
        if (!outScreen && IsTotallyOutOfScreen(bottom.Position.Y))
        {
            outScreen = true;
            OnOutOfScreen?.Invoke(this);
            return;
        }
        var isSeen = Node.Position.Y < top.Position.Y;
        if (isSeen != isVisible)
        {
            isVisible = isSeen;
            OnVisibleChanged?.Invoke(this, isSeen);
        }
        UpdatePosition(Time.SmoothDelta, cameraSpeed);
        if (reachedSyncThisFrame) OnReachSyncLine?.Invoke(this);
    }
}
