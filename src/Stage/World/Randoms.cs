namespace Stage.World;

/// <summary>Random numbers within limits.</summary>
public static class Randoms
{
    public static float Between(this Random random, float least, float most) => least + (most - least) * random.NextSingle();
}
