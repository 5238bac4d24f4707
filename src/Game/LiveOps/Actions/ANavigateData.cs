namespace Game.LiveOps;

/// <summary>A panel of the menu and the way inside it, with slashes.</summary>
public sealed class ANavigateData : ActionData
{
    public string path = "";
}
