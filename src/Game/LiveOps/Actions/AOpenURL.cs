using Stage.Device;

namespace Game.LiveOps;

/// <summary>Opens a page of the web in the player's browser. Other kinds of address fail.</summary>
public sealed class AOpenURL : BaseAction<AOpenUrlData>
{
    protected override void Execute(AOpenUrlData? data, Action onSuccess, Action onFail)
    {
        if (Browser.Open(data?.url)) onSuccess();
        else onFail();
    }

    protected override string Description() => "web";
}
