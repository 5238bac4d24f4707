using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Shows where to tap when the song waits: after a revive, or when the player has been away.</summary>
public sealed class EffectTouchStart : Component
{
    /// <summary>As many tiles as can be due at once.</summary>
    private const int Most = 4;

    private const float HandHeight = 1.6f;

    private readonly List<Vector2> listPos = [];
    private GamePlayCore engine = null!;

    /// <summary>One for each tile that waits.</summary>
    public List<Node> listEffectTouch { get; } = [];

    public static EffectTouchStart Build(Node place, GamePlayCore engine) => new Node("TouchHint", place).Add<EffectTouchStart>(hint =>
    {
        hint.engine = engine;
        for (var i = 0; i < Most; i++)
        {
            var hand = new Node("Hand", hint.Node) { IsOn = false };
            HandsInWorld.Add(hand);
            hint.listEffectTouch.Add(hand);
        }
    });

    /// <summary>Shows or hides the hint over the lowest tiles.</summary>
    public void ShowEffectTouch(bool isPlay)
    {
        Stop();
        if (!isPlay) return;
        GetTileLowest();
        Play();
    }

    /// <summary>A slide that the finger had reached already goes on where it crosses the line.</summary>
    public void ShowEffectTouchOnContinue()
    {
        var first = engine.activeTiles.Find(static tile => !GamePlayCore.IsRed(tile) && (tile is SlideTile || !tile.isHit));
        if (first is not SlideTile { isHit: true } slide || engine.perfectLine is not { } line || line.Position.Y >= slide.GetYTop())
        {
            ShowEffectTouch(true);
            return;
        }
        Stop();
        listPos.Clear();
        listPos.Add(new Vector2(slide.GetPosXByY(line.Position.Y), line.Position.Y));
        Play();
    }

    protected override void Enabled()
    {
        Stop();
        engine.OnGameStart += OnGameStart;
        engine.OnTileHit_PointerDown += OnTouched;
        engine.OnGameEndClickWrong += OnTouched;
        engine.OnContinueGame += OnContinueGame;
        engine.OnAudioResume += Stop;
        this.Hear(MessageBusType.RewardForContinueGame, OnReward);
    }

    protected override void Disabled()
    {
        engine.OnGameStart -= OnGameStart;
        engine.OnTileHit_PointerDown -= OnTouched;
        engine.OnGameEndClickWrong -= OnTouched;
        engine.OnContinueGame -= OnContinueGame;
        engine.OnAudioResume -= Stop;
    }

    private void GetTileLowest()
    {
        listPos.Clear();
        foreach (var tile in GamePlayLoseLogic.Instance.GetDualLowestTile())
        {
            var place = tile.Node.Position;
            // A long tile begins with its lower end.
            listPos.Add(tile is SlideTile slide
                ? new Vector2(slide.GetPosXByY(place.Y + 1), place.Y + 1)
                : new Vector2(place.X, place.Y + tile.tileSizeY / 2));
        }
    }

    /// <summary>A tile that has all but left the screen is pointed at from its edge.</summary>
    private void Play()
    {
        var lowest = engine.bottom is { } edge ? edge.Position.Y + HandHeight : float.MinValue;
        for (var i = 0; i < Math.Min(listPos.Count, listEffectTouch.Count); i++)
        {
            listEffectTouch[i].Position = new Vector3(listPos[i].X, Math.Max(listPos[i].Y, lowest), 0);
            listEffectTouch[i].IsOn = true;
        }
    }

    private void Stop()
    {
        foreach (var hand in listEffectTouch) hand.IsOn = false;
    }

    private void OnGameStart(int loop) => Stop();

    private void OnTouched(TileBase tile, Vector2 place) => Stop();

    private void OnReward(Message message) => ShowEffectTouch(true);

    /// <summary>Where a lesson's own hand points already, a second one would only confuse.</summary>
    private void OnContinueGame()
    {
        if (SceneTree.Find<TutorialImprov>(hidden: false) is { IsPointing: true }) Stop();
        else ShowEffectTouchOnContinue();
    }
}
