namespace Game.Content;

/// <summary>How much of a playlist has arrived.</summary>
public partial class TroveCache
{
    public bool isCompleted;

    public int Total;
}
