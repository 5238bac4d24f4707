using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Coins that a hit has brought, at the right edge of the lanes.</summary>
public sealed partial class EffectCoin : EffectContent
{
    private const int Most = 999;

    /// <summary>The digits 0 to 9.</summary>
    public List<Sprite?> phase_1 = [];

    /// <summary>The cells, from the right.</summary>
    public List<SpriteRenderer> mainRendr = [];
    public readonly List<int> numSplit = [0, 0, 0];
    public MotionPlayer? anm;

    /// <summary>Stands before the number.</summary>
    public Sprite? addSprite;

    /// <summary>Distance from the edge.</summary>
    public float posXWithRatio = 1;
    public bool isSetup;

    public override void OnShowEffect(int perfect)
    {
        base.OnShowEffect(perfect);
        if (!isSetup)
        {
            isSetup = true;
            Node.Position = Node.Position with { X = (GamePlayCore.Of(Node).right?.Position.X ?? 0) - posXWithRatio };
        }
        if (perfect is 0 or > Most) return;
        DigitRow.Show(mainRendr, phase_1, numSplit, perfect < 0 ? 0 : DigitRow.Split(perfect, numSplit), addSprite);
        anm?.Play(HitWords.Show);
    }
}
