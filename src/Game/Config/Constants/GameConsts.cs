namespace Game.Config;

/// <summary>The build's constants.</summary>
public static partial class GameConsts
{
    public const string VERSION = "1.0.3";

    /// <summary>Rises with every build; compared as a whole number.</summary>
    public const string BUILD_NUMBER = "21";
}
