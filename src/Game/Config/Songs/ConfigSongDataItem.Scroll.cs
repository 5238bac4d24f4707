namespace Game.Config;

// A chart's tempo replaces the scroll distance for playing. The distance that the song came with also measures its
// tiles, so the next chart needs it back.
public partial class ConfigSongDataItem
{
    private float ownDistance;
    private float playedDistance;

    /// <summary>Sets the distance to play with, until <see cref="RestoreDistance"/>.</summary>
    public void SetPlayedDistance(float distance)
    {
        RestoreDistance();
        ownDistance = beginDistanceBySecond;
        beginDistanceBySecond = playedDistance = distance;
    }

    /// <summary>Puts back the song's own distance, unless somebody else has set another since.</summary>
    public void RestoreDistance()
    {
        if (playedDistance != 0 && beginDistanceBySecond == playedDistance) beginDistanceBySecond = ownDistance;
        playedDistance = 0;
    }
}
