using Game.Config;
using Stage.Device;

namespace Game.LiveOps;

/// <summary>Opens the page from which the game is to be had.</summary>
public sealed class AOpenStore : BaseAction<ActionData>
{
    protected override void Execute(ActionData? data, Action onSuccess, Action onFail)
    {
        if (Browser.Open(ConfigManager.Instance.configsFrb?.linkUpdateGame)) onSuccess();
        else onFail();
    }

    protected override string Description() => "store";
}
