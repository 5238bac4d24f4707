using System.Collections;
using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>A theme whose stage light blinks at every press and changes with the mood.</summary>
public class ThemeStage : ThemeNormal
{
    private const float Fade = 0.3f, Resting = 0.5f;

    public SpriteRenderer stageLight = null!;

    /// <summary>One light for each background.</summary>
    public List<Sprite> modeChangeStageLights = [];

    private GamePlayCore? engine;

    public override void ChangeBgMainSprite(int idx)
    {
        base.ChangeBgMainSprite(idx);
        if (IndexOfBackground(idx) is { } index) stageLight.Sprite = modeChangeStageLights[index];
    }

    protected override void Enabled()
    {
        base.Enabled();
        engine = GamePlayCore.Of(Node);
        engine.OnTileHit_PointerDown += OnTileHit;
    }

    protected override void Disabled()
    {
        base.Disabled();
        engine!.OnTileHit_PointerDown -= OnTileHit;
    }

    private void OnTileHit(TileBase tile, Vector2 position) => Run(blink());

    private IEnumerator blink()
    {
        Tween.Stop(stageLight);
        stageLight.FadeTo(1, Fade);
        yield return Wait.Seconds(Fade);
        stageLight.FadeTo(Resting, Fade);
    }
}
