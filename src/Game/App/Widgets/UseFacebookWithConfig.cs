using Game.Config;
using Stage.Nodes;

namespace Game.App;

/// <summary>Hides its node while the social login is switched off.</summary>
public sealed class UseFacebookWithConfig : Component
{
    protected override void Enabled() => Node.IsOn = ConfigManager.Instance.configsFrb is { useFacebookLogin: true };
}
