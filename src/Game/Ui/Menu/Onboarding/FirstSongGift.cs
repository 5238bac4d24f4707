using Game.Gameplay.Engine;

namespace Game.Ui.Menu;

/// <summary>Whoever comes to the map after the very first song may choose the second one as a present.</summary>
public static class FirstSongGift
{
    private static bool isDue;

    /// <summary>A second song that was chosen elsewhere leaves nothing to give.</summary>
    public static void Start()
    {
        isDue = false;
        SongRun.Ended += static run => isDue = run.IsFirst && run.Outcome != RunOutcome.Quit;
    }

    /// <summary>True once, while there are songs to give.</summary>
    internal static bool Take()
    {
        var isGiven = isDue && RewardTutorialSong.FindSongs().Count > 0;
        isDue = false;
        return isGiven;
    }
}
