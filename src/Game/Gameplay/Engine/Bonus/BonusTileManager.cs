using System.Collections;
using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Puts a box beside a tile in each of a song's three sections, and counts those that are tapped.</summary>
/// <remarks>Its parts stand in BonusTileManager.Template.cs.</remarks>
public sealed partial class BonusTileManager : Component
{
    private const int Most = 3, FirstTile = 5;
    private const float FlightTime = 1.5f, FlightHeight = 2, ArrivalSize = 0.35f;

    /// <summary>Raised by a box that is tapped.</summary>
    public static Action<TileBonus>? OnTileBonus_Hit;

    /// <summary>There are boxes in this song.</summary>
    public bool isActiveBonusBox;

    /// <summary>The tiles that get the boxes, in their order.</summary>
    public readonly List<int> cacheIndexRandom = new(Most);

    /// <summary>Boxes placed so far.</summary>
    public int currBonusIndex;

    public TileBonus[] tileBonus = [];

    /// <summary>The icons that fly to the counter.</summary>
    public Node[] tileEffect = [];

    /// <summary>Stands at the right edge of the lanes; the counter and the end of the flight are below it.</summary>
    public Node topAddBonus = null!;
    public Node topMove = null!;
    public Node uiCounter = null!;
    public SpriteRenderer counterSpr = null!;
    public MotionPlayer anim = null!;
    public Sprite[] numbers = [];
    public bool isSetup;
    public float posXWithRatio = 1.2f;

    private GamePlayCore? gamePlay;

    /// <summary>Chooses the tiles for the coming song, whose stars have to be set.</summary>
    public void OnSetupBonusTile()
    {
        currBonusIndex = 0;
        cacheIndexRandom.Clear();
        var stars = StarCrownManager.Instance;
        isActiveBonusBox = (ConfigManager.Instance.configsFrb?.isActiveBoxEvent ?? true)
            && GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL && stars.totalNote > 0;
        if (!isActiveBonusBox) return;
        for (var section = 0; section < Most; section++)
        {
            var from = Math.Max(stars.pointToNextStar[section], FirstTile);
            var to = stars.pointToNextStar[section + 1];
            if (to > from) cacheIndexRandom.Add(PickTile(from, to));
        }
    }

    protected override void Enabled()
    {
        OnTileBonus_Hit += OnHit;
        uiCounter.IsOn = false;
        Run(JoinEngine());
    }

    protected override void Disabled()
    {
        OnTileBonus_Hit -= OnHit;
        if (gamePlay.IsAlive())
        {
            gamePlay!.OnGameFirstStart -= OnSetupBonusTile;
            gamePlay.OnTile_Setup -= OnSetupTile;
            gamePlay.OnChangePosTileForSync -= OnChangePos;
            gamePlay.OnRemoveTileForSync -= OnRemove;
        }
        gamePlay = null;
    }

    protected override void Started()
    {
        // They were awake while loading, so that nothing has to be made when they first appear.
        foreach (var box in tileBonus) box.Node.IsOn = box.isSetup;
        foreach (var icon in tileEffect) icon.IsOn = false;
    }

    private IEnumerator JoinEngine()
    {
        while ((gamePlay = Node.GetAbove<GamePlayCore>() ?? GamePlayCore.GetInstance(false)) == null) yield return Wait.Seconds(1);
        gamePlay.OnGameFirstStart += OnSetupBonusTile;
        gamePlay.OnTile_Setup += OnSetupTile;
        gamePlay.OnChangePosTileForSync += OnChangePos;
        gamePlay.OnRemoveTileForSync += OnRemove;
    }

    /// <summary>Some tile of the section that can have a box beside it, or just any.</summary>
    private int PickTile(int from, int to)
    {
        var notes = gamePlay?.noteDatas;
        var first = Random.Shared.Next(from, to);
        for (var i = 0; notes != null && i < to - from; i++)
            if (from + (first - from + i) % (to - from) is var index && index < notes.Count && CanHaveBox(notes[index])) return index;
        return first;
    }

    private static bool CanHaveBox(NoteData note) => !note.inCompanionPhase && note.type is NoteDataType.Single or NoteDataType.Multi or NoteDataType.Multi_Sfx;

    /// <summary>Boxes come strictly in their order: where one finds no place, none follows.</summary>
    private void OnSetupTile(TileBase tile)
    {
        if (!isActiveBonusBox || currBonusIndex >= cacheIndexRandom.Count || tile.globalIndex != cacheIndexRandom[currBonusIndex]
            || UseCurrencyWithConfig.IsRemoveCurrency) return;
        if (tile.noteData is not { } note || !CanHaveBox(note) || gamePlay!.IsInHoldTile(tile)) return;
        foreach (var box in tileBonus)
        {
            if (box.isSetup) continue;
            box.Setup(tile);
            currBonusIndex++;
            return;
        }
    }

    private void OnChangePos(TileBase tile)
    {
        foreach (var box in tileBonus) box.CheckMeForChangeFos(tile);
    }

    private void OnRemove(TileBase tile)
    {
        foreach (var box in tileBonus) box.CheckMeRemove(tile);
    }

    private void OnHit(TileBonus box)
    {
        Counter.bonusTileHit = Math.Min(Counter.bonusTileHit + 1, Most);
        if (!isSetup && gamePlay?.right is { } edge)
        {
            topAddBonus.Position = topAddBonus.Position with { X = edge.Position.X - posXWithRatio };
            isSetup = true;
        }
        foreach (var icon in tileEffect)
        {
            if (icon.IsOn) continue;
            Fly(icon, box.bonusSprite.Node.Position);
            return;
        }
    }

    private void Fly(Node icon, Vector3 from)
    {
        icon.Position = from;
        icon.LocalScale = Vector2.One;
        icon.IsOn = true;
        var end = icon.Parent!.ToLocal(new Vector2(topMove.Position.X, topMove.Position.Y));
        icon.JumpLocalTo(new Vector3(end, 0), FlightHeight, 1, FlightTime).Ease(Ease.InOutSine);
        icon.ScaleTo(ArrivalSize, FlightTime).Ease(Ease.InQuad).OnDone(() =>
        {
            icon.IsOn = false;
            if (Counter.bonusTileHit < 1) return;
            uiCounter.IsOn = true;
            uiCounter.Position = topMove.Position;
            counterSpr.Sprite = numbers[Counter.bonusTileHit - 1];
            anim.Play("Bounce");
        });
    }
}
