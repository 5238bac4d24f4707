using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Offers other themes before the song.</summary>
public partial class ThemeShop : Component;
