namespace Game.Online;

/// <summary>What a ranked match does to the player's rating: beating somebody better brings more.</summary>
public static class BattleElo
{
    /// <summary>The place that counts for a player who leaves now; everybody who still plays may pass them.</summary>
    public static int PlaceOf(BattleStanding standing)
    {
        var players = standing.Players;
        if (standing.Own is not { score: > 0 }) return players.Count - 1;
        var place = standing.OwnPlace;
        return place >= players.Count - 1 || standing.IsFinished ? place : place + players.Skip(place).Count(BattlePlayers.IsRunning);
    }

    /// <param name="elos">Of all players, in the order of their places.</param>
    /// <param name="place">From 0.</param>
    /// <returns>0 where a rating that it needs is unknown.</returns>
    public static int Change(IReadOnlyList<int> elos, int place)
    {
        if (place < 0 || place >= elos.Count || elos.Take(place + 1).Any(static elo => elo <= 0)) return 0;
        float Elo(int i) => i < elos.Count ? elos[i] : 0;
        float Part(int i, int by) => Elo(i) / Elo(by) * 10;
        var change = place switch
        {
            0 => Part(1, 0) + Part(2, 0) + Part(3, 0),
            1 => Part(2, 1) + Part(3, 1) - Part(1, 0),
            2 => Part(3, 2) - Part(2, 1) - Part(2, 0),
            _ => -Part(3, 2) - Part(3, 1) - Part(3, 0),
        };
        return (int)MathF.Ceiling(MathF.Abs(change)) * (change > 0 ? 1 : -1);
    }
}
