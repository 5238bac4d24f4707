using Game.Profile;

namespace Game.Social;

/// <summary>How friends stand in one song, and the player among them.</summary>
public class InfoInASong
{
    public string songId = "";

    /// <summary>The player's index in the list; -1 outside.</summary>
    public int rankMe;

    /// <summary>The same before the player's last result.</summary>
    public int rankMeOld;

    public List<InfoPlayerInSong> listPlayer = [];

    public InfoInASong() { }

    public InfoInASong(string songId, List<InfoPlayerInSong> players) => (this.songId, listPlayer) = (songId, players);

    /// <summary>Takes over a friend's row. The list is not sorted by it.</summary>
    public void AddOrUpdatePlayer(InfoPlayerInSong? player)
    {
        if (player == null) return;
        if (listPlayer.Find(row => row.player_id == player.player_id) is not { } known)
        {
            listPlayer.Add(player);
            return;
        }
        (known.player_name, known.star, known.crown) = (player.player_name, player.star, player.crown);
        (known.score, known.scoreMult, known.multiplier) = (player.score, player.scoreMult, MultiplierSystem.CurrentMultiplier);
    }

    /// <summary>Takes over what is better in the player's new result.</summary>
    /// <returns>True when something was.</returns>
    public bool AddorUpdateMeScore(InfoPlayerInSong infoMe)
    {
        var isChanged = true;
        if (listPlayer.Find(row => row.player_id == infoMe.player_id) is { } me)
        {
            var before = (me.crown, me.star, me.scoreMult, me.score);
            // More crowns count, even with fewer stars.
            if (infoMe.crown > me.crown) (me.crown, me.star) = (infoMe.crown, infoMe.star);
            me.star = Math.Max(me.star, infoMe.star);
            me.scoreMult = Math.Max(me.scoreMult, infoMe.scoreMult);
            me.score = Math.Max(me.score, infoMe.score);
            me.multiplier = MultiplierSystem.CurrentMultiplier;
            isChanged = before != (me.crown, me.star, me.scoreMult, me.score);
        }
        else
        {
            listPlayer.Add(infoMe);
        }
        rankMeOld = rankMe;
        if (!isChanged) return false;
        listPlayer.Sort(CompareInfoPlayerInSong.Instance);
        UpdateRankMe(infoMe.player_id);
        return true;
    }

    public void UpdateRankMe(string? playerIdMe) => rankMe = listPlayer.FindIndex(row => row.player_id == playerIdMe);
}
