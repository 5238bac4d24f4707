using Game.Config;

namespace Game.Gameplay.Engine;

// How far around a tile a finger still reaches it, and how far from the line a press is how good.
public sealed partial class GamePlayCore
{
    private const float UsualHeight = 7.6f, UsualOffset = 3.2f;

    public int offsetHitboxType;
    public float hitboxLoopIncrease = 0.25f;
    public float maxHitBoxLong = 2.5f, maxHitBoxShort = 2;
    public float sizeXHitBox = 2.46f;
    public float sizeYHitboxLong = 7.2f, sizeYHitboxShort = 7.2f;
    public float offsetYHitboxLong = 3, offsetYHitboxShort = 3;

    // Distances between the middle of a tile and the line.
    public float getDistantPerfect => tileSizeY * (ConfigManager.Instance.configs?.FACTOR_PERFECT ?? 0.3f);

    public float getDistantGreat => tileSizeY * (ConfigManager.Instance.configs?.FACTOR_GREAT ?? 0.5f);

    public float getDistantGood => tileSizeY * (ConfigManager.Instance.configs?.FACTOR_GOOD ?? 0.75f);

    /// <summary>To be called again when a developer changes their size.</summary>
    public void CalculateHitBox()
    {
        var height = hitboxLoopIncrease * currentLoop + DEFAULT_HIT_SCALE;
        sizeYHitboxLong = tileSizeY * Math.Min(height, maxHitBoxLong);
        sizeYHitboxShort = tileSizeY * Math.Min(height, maxHitBoxShort);
        switch (offsetHitboxType)
        {
            case 1:
                offsetYHitboxLong = sizeYHitboxLong * 0.5f * SCALE_NUMBER;
                offsetYHitboxShort = sizeYHitboxShort * 0.5f * SCALE_NUMBER;
                break;
            case 2:
                offsetYHitboxLong = offsetYHitboxShort = tileSizeY * DEFAULT_HIT_SCALE * 0.5f * SCALE_NUMBER;
                break;
            default:
                sizeYHitboxLong = sizeYHitboxShort = UsualHeight;
                offsetYHitboxLong = offsetYHitboxShort = UsualOffset;
                break;
        }

        sizeXHitBox = DEFAULT_X_SIZE * GMTool.additionSize;
        sizeYHitboxLong *= GMTool.additionSize;
        sizeYHitboxShort *= GMTool.additionSize;
        offsetYHitboxLong += GMTool.yOffset;
        offsetYHitboxShort += GMTool.yOffset;
    }

    private void ReadHitBoxTest()
    {
        if (AbtestController.Instance.GetOptionAb(ABName.AB_HIT_BOX_TILE2) < 0) return;
        if (JsonMapper.ReadOr<ScaleHitBox?>(AbtestController.Instance.GetDataOptionAb(ABName.AB_HIT_BOX_TILE2), static () => null) is not { } test) return;
        (maxHitBoxShort, maxHitBoxLong) = (test.max_scale_short, test.max_scale_long);
        (hitboxLoopIncrease, offsetHitboxType) = (test.loop_increase, test.hitbox_side);
    }
}
