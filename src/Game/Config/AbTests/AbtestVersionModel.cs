namespace Game.Config;

/// <summary>A published block of test definitions; the game reads those of version 2.</summary>
public class AbtestVersionModel
{
    public const int VersionInForce = 2;

    public int dataVersion;
    public List<AbTestModel>? data;
}
