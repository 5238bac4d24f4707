using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Game.LiveOps;

/// <summary>A letter of the word hunt that rides on a tile, or beside it to be tapped.</summary>
public sealed class TileWord : Component, IPointerDown
{
    public enum WordPosEnum
    {
        CENTER = 0,
        LEFT = 1,
        RIGHT = 2,
        TOP = 3,
        BOTTOM = 4,
    }

    private const int sortingOrder = LaneOrder.Tiles + 2;

    private BoxCollider box = null!;
    private bool isShownEventLog;

    /// <summary>A letter was found; with its tile.</summary>
    public event Action<TileBase?, string>? OnHit;

    public WorldText WordMesh { get; private set; } = null!;

    public WordPosEnum WordPos { get; private set; }

    public TileBase? baseTile { get; private set; }

    /// <summary>The song's time for which the letter was placed.</summary>
    public float timeAppear { get; private set; }

    public string Text => WordMesh.Text;

    public bool IsTouchable => box.IsOn;

    public void SetWordHuntLetter(string letter, float timeShown, WordPosEnum wordPos)
    {
        isShownEventLog = false;
        baseTile = Node.Parent?.GetAbove<TileBase>();
        timeAppear = timeShown;
        WordMesh.Text = letter;
        box.IsOn = wordPos != WordPosEnum.CENTER && !string.IsNullOrWhiteSpace(letter);
        if (string.IsNullOrWhiteSpace(letter)) return;
        WordPos = wordPos;
        Node.LocalPosition = new Vector3(wordPos switch
        {
            WordPosEnum.LEFT => new Vector2(-box.Size.X, 0),
            WordPosEnum.RIGHT => new Vector2(box.Size.X, 0),
            WordPosEnum.TOP => new Vector2(0, box.Size.Y),
            WordPosEnum.BOTTOM => new Vector2(0, -box.Size.Y),
            _ => default,
        }, 0);
    }

    public void PointerDown(in Pointer pointer) => Take();

    /// <summary>The player has the letter, if the word still needs it.</summary>
    public void Take()
    {
        var letter = Text;
        if (WordHuntManager.instance is not { } hunt || !hunt.Collect(letter)) return;
        box.IsOn = false;
        WordMesh.Text = "";
        OnHit?.Invoke(baseTile, letter);
    }

    protected override void Created()
    {
        var engine = GamePlayCore.Instance;
        WordMesh = Node.GetOrAdd<WorldText>();
        WordMesh.Order = sortingOrder;
        box = Node.GetOrAdd<BoxCollider>();
        box.Size = new Vector2(engine.tileSizeX, engine.tileSizeY);
        box.IsOn = false;
    }

    /// <summary>Tells once that the letter was seen.</summary>
    protected override void Update()
    {
        if (isShownEventLog || string.IsNullOrWhiteSpace(Text) || GamePlayCore.GetInstance(false) is not { } engine || !IsSeen(engine, Node.Position)) return;
        isShownEventLog = true;
        WordHuntEventTracking.LogWordHuntLetterShown(++LetterPlacing.Letters.letterShown, WordPos != WordPosEnum.CENTER, timeAppear);
    }

    /// <summary>Whether a place is on the screen.</summary>
    private static bool IsSeen(GamePlayCore engine, Vector3 place) =>
        engine is { top: { } top, bottom: { } bottom, left: { } left, right: { } right }
        && place.Y <= top.Position.Y && place.Y >= bottom.Position.Y && place.X >= left.Position.X && place.X <= right.Position.X;
}
