namespace Game.Services;

/// <summary>What a service keeps of who signed in.</summary>
public sealed class LocalData
{
    public string fbName = "";
}
