namespace Game.LiveOps;

/// <summary>An address of the web.</summary>
public sealed class AOpenUrlData : ActionData
{
    public string url = "";
}
