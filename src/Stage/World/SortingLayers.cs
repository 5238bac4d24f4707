namespace Stage.World;

/// <summary>The named layers of the world, from back to front. Within one, <see cref="Drawn.Order"/> decides.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly string[] names = ["Background", Default, "TopLayer"];

    internal static int RankOf(string name)
    {
        var rank = Array.IndexOf(names, name);
        return rank >= 0 ? rank : throw new ArgumentException($"There is no sorting layer \"{name}\", only {string.Join(", ", names)}.");
    }
}
