namespace Game.Config;

/// <summary>The groups of song packs. Packs of the popular group take turns.</summary>
public static class GROUP_PACK
{
    public const string NORMAL = "NORMAL";
    public const string POPULAR = "POPULAR";
}
