namespace Game.Config;

/// <summary>The tutorial songs by decade.</summary>
public class ABDecadeTutorial
{
    public bool enabled;
    public string? url;
    public int urlVersion;
}
