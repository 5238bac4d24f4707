namespace Game.Cosmetics;

/// <summary>Something that moves in a place by itself, as its bundle describes it in scene.json.</summary>
internal sealed class DecorData
{
    /// <summary>firework, riser, cloud, light, star, wheel, tree or spectrum.</summary>
    public string kind = "";

    public string art = "fx/glow", colour = "#FFFFFF", other = "";
    public bool add;

    /// <summary>Its middle and size in pixels of the play field, from the bottom left.</summary>
    public float[] at = [540, 960], size = [100, 100];
    public float alpha = 1;

    /// <summary>The stars of the run from which on it is there.</summary>
    public int from;

    /// <summary>For what chooses its own place: left, bottom, right and top.</summary>
    public float[] area = [0, 900, 1080, 1800];

    /// <summary>Seconds between two moments of it, at least and at most; for what travels, the seconds of its way.</summary>
    public float[] every = [2, 6];
}
