namespace Game.Cosmetics;

/// <summary>A place behind the lanes as its bundle describes it, in scene.json.</summary>
internal sealed class SceneData
{
    public List<MoodData> moods = [];

    /// <summary>From back to front.</summary>
    public List<LayerData> layers = [];
    public AirData? air;
    public List<DecorData> decor = [];
}

/// <summary>One mood of a place. Its colours take the places that the drawings name, such as $sky.</summary>
internal sealed class MoodData
{
    public string light = "#8C7BFF", other = "#3FC4FF", deep = "#0A0D3A", veil = "#15186A";
    public Dictionary<string, string> colours = [];
}

/// <summary>One drawing of a place: the bundle's own, or with a folder in its name one of the game's.</summary>
internal sealed class LayerData
{
    public string art = "";

    /// <summary>Its middle and size in pixels of the play field, from the bottom left.</summary>
    public float[] at = [540, 960], size = [1080, 1920];

    /// <summary>Light that is added to what lies behind.</summary>
    public bool add;

    /// <summary>"light" or "other" for the mood's colours, else none.</summary>
    public string tint = "";

    /// <summary>How strong it is when the place is calm, with the low notes, with the high ones, and in fever; the last number holds for the rest.</summary>
    public float[] alpha = [1];

    /// <summary>The moods that have it; none means all.</summary>
    public int[]? moods;
}
