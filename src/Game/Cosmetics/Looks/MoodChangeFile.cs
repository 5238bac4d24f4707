namespace Game.Cosmetics;

/// <summary>What answers the song's moods and the run's stars, as a bundle describes it in effects.json.</summary>
internal sealed class MoodChangeFile
{
    /// <summary>What drifts through the air, from the second mood on.</summary>
    public List<AirData> moods = [];

    /// <summary>Flies up once when the mood changes or a star is won; white sparks when the bundle names none.</summary>
    public string art = "fx/spark", colour = "#FFFFFF", other = "#B9A6FF";
}
