namespace Game.DevTools;

/// <summary>Which levels of <see cref="GMLogger"/> count.</summary>
public sealed record LogTypeConfig
{
    public bool debugEnabled = true, infoEnabled = true, warnEnabled = true, errorEnabled = true, fatalEnabled = true;
}
