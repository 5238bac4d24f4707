namespace Game.Core;

/// <summary>Switches for developers and game masters.</summary>
public partial class GMTool
{
    /// <summary>Off, songs in the cache are treated as if they had just been downloaded.</summary>
    public static bool bCachedSongs = true;
}
