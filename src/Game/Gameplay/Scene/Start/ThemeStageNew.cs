using System.Collections;
using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Gameplay.Scene;

/// <summary>A theme whose background flashes at a press.</summary>
public class ThemeStageNew : ThemeNormal
{
    public Node backgroundLightVFX = null!;

    private GamePlayCore? engine;

    protected override void Enabled()
    {
        base.Enabled();
        backgroundLightVFX.IsOn = false;
        engine = GamePlayCore.Of(Node);
        engine.OnTileHit_PointerDown += OnTileHit;
    }

    protected override void Disabled()
    {
        base.Disabled();
        backgroundLightVFX.IsOn = false;
        engine!.OnTileHit_PointerDown -= OnTileHit;
    }

    private void OnTileHit(TileBase tile, Vector2 position)
    {
        if (!backgroundLightVFX.IsOn) Run(Flash());
    }

    private IEnumerator Flash()
    {
        backgroundLightVFX.IsOn = true;
        yield return Wait.Seconds(0.2);
        backgroundLightVFX.IsOn = false;
    }
}
