using Game.Gameplay.Scene;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Offers other themes before the song.</summary>
public partial class ThemeShop : Component
{
    public TileStart? startTile;

    public void Hide() => Node.IsOn = false;
}
