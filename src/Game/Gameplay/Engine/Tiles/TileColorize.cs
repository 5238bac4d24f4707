using Game.Config;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Fetches a colour scheme for a tile from the remote configuration.</summary>
public sealed class TileColorize : Component
{
    public TileConfigItem? configItem;

    /// <summary>Calls back once there is a scheme; without one in force nothing happens.</summary>
    public void Init(string type, Action? callback)
    {
        if (configItem == null)
        {
            if (ConfigManager.Instance.configsFrb?.defaultConfig.tileConfig is not { enable: true } remote
                || remote.GetConfigItem(type) is not { colors: not null } item) return;
            configItem = item;
            item.Init();
        }
        callback?.Invoke();
    }
}
