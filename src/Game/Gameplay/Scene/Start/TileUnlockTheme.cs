using Game.Config;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>A tile in the place of the start tile that only unlocks a theme.</summary>
public class TileUnlockTheme : Component, IPointerClick
{
    public Canvas? UI;
    public SpriteRenderer? sprite;
    public int lane;
    public SelectionThemeV2Data? selectionThemeV2Data;
    public Label? textUnlock;
    public Action? OnTapUnlockTheme;

    public virtual void SetLane(int lane)
    {
        this.lane = lane;
        Node.Position = TileStart.PlaceOn(lane, sprite);
    }

    public virtual void PointerClick(in Pointer pointer) => OnTapUnlockTheme?.Invoke();

    protected override void Enabled()
    {
        if (sprite != null) sprite.Alpha = 1;
        Node.GetOrAdd<EffectButtonCtrl>();
    }
}
