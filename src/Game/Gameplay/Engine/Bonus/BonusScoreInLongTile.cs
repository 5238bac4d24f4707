using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>The "+N" above a long tile that was held to its end.</summary>
public sealed class BonusScoreInLongTile : Component
{
    private const int Most = 99;
    private const float Apart = 0.62f;

    public float distantWithTop = 0.26f;

    /// <summary>The digits from 0 to 9.</summary>
    public Sprite[] spritesScore = [];

    /// <summary>The only or the first digit, the second one and the plus sign.</summary>
    public SpriteRenderer rer1 = null!, rer2 = null!, rerAdd = null!;

    private Glide size = new(1);

    public static BonusScoreInLongTile Build(Node tile)
    {
        var node = new Node("Bonus", tile);
        var count = node.Add<BonusScoreInLongTile>();
        count.spritesScore = DigitRow.Digits();
        count.rerAdd = Place(-0.5f);
        count.rer1 = Place(0.5f);
        count.rer2 = Place(1.5f);
        count.rerAdd.Sprite = Art.Sprite("digits/plus");
        return count;

        SpriteRenderer Place(float at) => new Node("Digit", node)
        {
            LocalPosition = new Vector3(at * Apart, 0, 0),
            LocalScale = new Vector2(Apart / 0.84f),
        }.Add<SpriteRenderer>(static it =>
        {
            it.Order = LaneOrder.Hits;
            it.IsOn = false;
        });
    }

    /// <summary>Counts how many tiles long the tile is, a begun one counting whole.</summary>
    /// <returns>The points that it is worth; 0 for a tile no longer than one.</returns>
    public int AddAndShowScore(TileBase tile)
    {
        var length = tile.ContentSize.Y;
        if (!(length > tile.tileSizeY)) return 0;
        var count = (int)Math.Min(MathF.Ceiling(length / tile.tileSizeY), Most);
        Node.LocalPosition = new Vector3(tile.GetPosXofTail(), length + distantWithTop, 0);
        ResetMe(false);
        rer2.IsOn = count >= 10;
        rer1.Sprite = spritesScore[count >= 10 ? count / 10 : count];
        rer2.Sprite = spritesScore[count % 10];
        size.Set(0.4f);
        size.To(1, 0.18f);
        return count;
    }

    public void ResetMe(bool isHide) => rer1.IsOn = rer2.IsOn = rerAdd.IsOn = !isHide;

    public void SetDistantWithTop(float distance) => distantWithTop = distance;

    public void SetColor(Tint colour) => rer1.Colour = rer2.Colour = rerAdd.Colour = colour;

    protected override void Update()
    {
        if (rer1.IsOn) Node.LocalScale = new Vector2(size.Now);
    }
}
