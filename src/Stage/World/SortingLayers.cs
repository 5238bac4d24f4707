namespace Stage.World;

/// <summary>The named layers of the world, from back to front. Within one, <see cref="Drawn.Order"/> decides.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly List<string> names = ["Background", Default, "TopLayer"];

    /// <summary>Adds a layer in front of all others, unless it is there.</summary>
    public static void Define(string name)
    {
        if (!names.Contains(name)) names.Add(name);
    }

    internal static int RankOf(string name)
    {
        var rank = names.IndexOf(name);
        return rank >= 0 ? rank : throw new ArgumentException($"There is no sorting layer \"{name}\", only {string.Join(", ", names)}. SortingLayers.Define adds one.");
    }
}
