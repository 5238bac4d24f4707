namespace Game.Config;

/// <summary>Whether the game gives and takes coins and diamonds at all.</summary>
public static class UseCurrencyWithConfig
{
    private static bool? isInTest;

    public static bool IsRemoveCurrency =>
        (isInTest ??= ABTestManager.IsIn(ABName.AB_REMOVE_ALL_CURRENCY))
        || ConfigManager.Instance.configsFrb?.defaultConfig is { removeAllCurrency: true };

    internal static void Reset() => isInTest = null;
}
