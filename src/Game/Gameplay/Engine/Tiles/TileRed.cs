using System.Numerics;
using Game.Charts;
using Stage.Device;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A tile that breaks when it is pressed and may as well be left alone. In fever it is gone.</summary>
public abstract class TileRed : TileBase
{
    private const float Broken = 0.2f;

    /// <summary>The shards that fly when it breaks.</summary>
    public Particles particle = null!;

    public float scaleTileY = 1;

    protected Collider? _collider;

    private bool isFeverMode;

    /// <summary>The area in which it can be pressed.</summary>
    public Rect GetBoundsOfCollider() => _collider?.Bounds ?? default;

    protected override void Created()
    {
        base.Created();
        if (sprite == null) return;
        _collider = sprite.Get<Collider>();
        sprite.IsOn = false;
        // With a fever sprite the base listens already.
        if (feverSprite == null) MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
        isFeverMode = GamePlayCore.GetInstance(false) is { } engine && engine.IsInFeverMode();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (sprite != null && feverSprite == null && MessageBus.IsInstanceValid())
            MessageBus.Instance.Unsubscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        SetSize(sizeX, sizeY);
        particle.Stop(clear: true);
        Node.Position = Node.Position with { X = startX, Y = startY };
        sprite!.Alpha = 1;
        SetCorrectState();
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        sprite!.Fit(sizeX, scaleTileY * sizeY);
    }

    /// <summary>Breaks at once, whatever tiles lie below it; only a lost run leaves it whole.</summary>
    public override void Hit(Vector2 position)
    {
        if (GamePlayCore.GetInstance(false) is { isEnded: true }) return;
        isHit = true;
        isShieldHit = false;
        DoHitEffect(position);
        OnTileHit_PointerDown(this, position);
        Haptics.Play(HapticType.MediumImpact);
        AudioEffectManager.Instance.PlayBreakNote();
        OnHitCompleted();
    }

    public override void ShieldHit(Vector2 position)
    {
        DoHitEffect(position);
        base.ShieldHit(position);
    }

    public override void DoHitEffect(Vector2 position)
    {
        sprite!.Alpha = Broken;
        particle.Node.Position = new Vector3(Node.Position.X, position.Y, 0);
        particle.Play();
    }

    /// <summary>Seen and pressed only outside fever.</summary>
    public void SetCorrectState()
    {
        if (sprite != null) sprite.IsOn = !isFeverMode;
        if (_collider != null) _collider.IsOn = !isFeverMode;
    }

    public override void OnFeverModeActivate(Message message)
    {
        if (ignoreFeverMess) return;
        isFeverMode = message.data is Tint colour && !IsWhite(colour);
        SetCorrectState();
    }

    public override void SetEnableHitbox(bool enable) => base.SetEnableHitbox(enable && !isFeverMode);

    public override bool IsTotallyOutOfScreen(float bottomY) => GetYTop() < bottomY;

    /// <summary>Never: nobody has to press it.</summary>
    public override bool IsTouchableAreaOutOfScreen(float bottomY) => false;

    public override bool IsYInsideTouchableRange(Vector2 point) => point.Y >= Node.Position.Y && point.Y <= GetYTop();

    public override float GetYTop() => Node.Position.Y + GetSizeRender().Y;

    public override Vector2 GetSizeRender() => sprite?.Bounds.Size ?? default;

    public override float GetCompletePercent() => isHit ? 1 : 0;

    public override void LoseEffect() => sprite?.Blink();

    /// <summary>What both kinds have: the glass, its hit box and its shards.</summary>
    protected static void BuildParts(TileRed tile, string art)
    {
        tile.sprite = tile.Node.Picture("Sprite", art, LaneOrder.Tiles);
        if (tile.sprite.Sprite!.Border != default) tile.sprite.Mode = SpriteMode.Sliced;
        tile.sprite.Add<BoxCollider>();
        tile.particle = new Node("Shards", tile.Node).Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/shard");
            it.Order = LaneOrder.Hits;
            it.PlaysOnShow = false;
            it.Duration = 0.1f;
            it.Limit = 16;
            it.Bursts = [new ParticleBurst(0, 16)];
            it.Shape = ParticleShape.Circle(0.9f);
            it.Speed = new Between(4, 11);
            it.Gravity = new Vector2(0, -22);
            it.Size = new Between(0.25f, 0.6f);
            it.Angle = new Between(0, 360);
            it.Spin = new Between(-500, 500);
            it.Lifetime = new Between(0.4f, 0.7f);
            it.Colour = Tint.Parse("#FF4F8B");
            it.OtherColour = Tint.Parse("#FFB3CC");
            it.AlphaOverLife = new((0, 1), (0.6f, 1), (1, 0));
        });
    }
}
