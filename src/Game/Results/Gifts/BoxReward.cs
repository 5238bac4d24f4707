using Game.Config;

namespace Game.Results;

/// <summary>What the boxes of a song held.</summary>
public sealed class BoxReward
{
    public int diamondReward;
    public int idSongReward = -1;
    public ConfigSongDataItem? songReward;

    /// <summary>Opens the boxes: most hold a diamond, few a song too.</summary>
    /// <param name="songs">Those that may be in a box and that the player has not got yet.</param>
    /// <param name="draw">A number below the one given.</param>
    public static BoxReward Open(int boxes, IReadOnlyList<ConfigSongDataItem> songs, Func<int, int> draw)
    {
        const int empty = 30, withSong = 90;
        var gift = new BoxReward();
        for (var i = 0; i < boxes; i++)
        {
            var drawn = draw(songs.Count + withSong);
            if (drawn >= empty) gift.diamondReward++;
            if (drawn < withSong || gift.songReward != null) continue;
            gift.songReward = songs[draw(songs.Count)];
            gift.idSongReward = gift.songReward.id;
        }
        return gift;
    }
}
