using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>A tile to practise with. It falls again and again down the first lane.</summary>
public sealed class TileTutorial : Component, IPointerDown
{
    private const float AboveTop = 7, HitAlpha = 0.2f;

    public SpriteRenderer sprite = null!;
    /// <summary>Seconds of a fall.</summary>
    public float speedMove = 2;
    public bool isHit;
    public bool isloop = true;

    /// <summary>With the height of the tile's upper edge.</summary>
    public static event Action<float>? OnTutorialHit;

    public Node meTf => Node;

    private static GamePlayCore Engine => GamePlayCore.Instance;

    public void Setup()
    {
        sprite.Fit(Engine.tileSizeX, Engine.tileSizeY);
        sprite.Alpha = 1;
        isHit = false;
        Node.Position = new Vector3(Engine.GetLaneX(0), Engine.top!.Position.Y + AboveTop, 0);
    }

    public void Play()
    {
        Tween.Stop(this);
        Node.MoveYTo(Engine.bottom!.Position.Y - Engine.tileSizeY, speedMove).For(this).Ease(Ease.Linear).OnDone(() =>
        {
            if (!isloop) return;
            Setup();
            Play();
        });
    }

    public void StopLoop() => isloop = false;

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (isHit) return;
        isHit = true;
        sprite.Alpha = HitAlpha;
        OnTutorialHit?.Invoke(sprite.Bounds.Top);
    }
}
