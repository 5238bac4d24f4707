using System.Numerics;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Results;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Desktop;

/// <summary>Takes pictures of a run at the moments that matter: loading, start, hits, stars, fever, a loss, the result.</summary>
internal sealed class Moments : Component
{
    private readonly List<(double At, string Name)> due = [];
    private readonly HashSet<string> taken = [];
    private GamePlayCore? engine;
    private bool hasLost;

    public string Folder { get; set; } = "";

    /// <summary>Lets one tile go, so that there is a loss to see.</summary>
    public bool LosesOnce { get; set; }

    protected override void Created()
    {
        Directory.CreateDirectory(Folder);
        // The first game forgives every loss, and so never offers a revive.
        if (LosesOnce) PlayerDataService.Instance.isTutorialDone = true;
        GamePlayLoseLogic.OnGameLose += OnLost;
        StarCrownManager.onStarChange += OnStar;
        MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, OnFever);
        Loop.EndOfFrame.Add(TakeDue);
    }

    protected override void Destroyed()
    {
        GamePlayLoseLogic.OnGameLose -= OnLost;
        StarCrownManager.onStarChange -= OnStar;
        MessageBus.Instance.Unsubscribe(MessageBusType.FeverModeColor, OnFever);
        Loop.EndOfFrame.Remove(TakeDue);
    }

    protected override void Update()
    {
        if (GamePlayCore.GetInstance(false) is { } present && present != engine)
        {
            engine = present;
            engine.OnTileHit_PointerDown += OnHit;
            Plan("loading", 0.35);
        }
        if (SceneTree.Find<TileStart>(hidden: false) != null) Plan("start-tile", 1.3);
        if (SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false) != null)
        {
            hasLost = true;
            Plan("offer", 0.9);
        }
        if (SceneTree.Find<ResultSceneController>(hidden: false) != null) Plan("result", 3);
        if (engine is not { isEnded: false } || !LosesOnce) return;
        engine.isAutoplay = hasLost || Counter.star < 1;
    }

    private void OnHit(TileBase tile, Vector2 place)
    {
        Plan(Counter.tile_hit > 4 ? "hits" : "first-hit", 0.06);
        if (tile.ContentSize.Y > 1.5f * tile.tileSizeY) Plan("long-tile", 0.45);
        if (tile is SlideTile) Plan("slide", 0.4);
        if (tile is BigTile) Plan("big-tile", 0.3);
    }

    private void OnStar(int star, bool manual) => Plan($"star-{star}", 0.5);

    private void OnFever(Message message)
    {
        if (message.data is Tint colour && colour != Tint.White) Plan("fever", 1.2);
    }

    private void OnLost() => Plan("loss", 0.05);

    /// <summary>Each moment is taken once.</summary>
    private void Plan(string name, double delay)
    {
        if (taken.Add(name)) due.Add((Time.RealNow + delay, name));
    }

    private void TakeDue()
    {
        for (var i = due.Count - 1; i >= 0; i--)
        {
            if (due[i].At > Time.RealNow || Screen.Capture() is not { } picture) continue;
            var path = Path.Combine(Folder, $"{taken.ToList().IndexOf(due[i].Name):00}-{due[i].Name}.png");
            due.RemoveAt(i);
            // Packing takes many frames' time.
            Task.Run(() =>
            {
                using (picture) File.WriteAllBytes(path, picture.EncodePng());
            });
        }
    }
}
