using System.Text.Json.Nodes;

namespace Server.Battles;

/// <summary>A player's place in a room, and how their game stands. It stays until the match is over, whoever leaves.</summary>
internal sealed class Seat(string sid, JsonObject card)
{
    public string Sid => sid;

    /// <summary>Null for a player of the computer, and once they have left.</summary>
    public BattlePlayer? Person { get; set; }

    /// <summary>Still looks at the result of the last match: hears nothing, and the others don't see them.</summary>
    public bool IsAway { get; set; }

    /// <summary>Null for a person, and until the match runs.</summary>
    public ComputerRival? Rival { get; set; }

    /// <summary>Of a player of the computer.</summary>
    public double Strength { get; init; }

    public SeatStatus Status { get; set; }

    public int Score { get; set; }

    /// <summary>When the score was reached: who was first stands higher.</summary>
    public double ScoredAt { get; set; }

    /// <summary>From 1.</summary>
    public int Rank { get; set; }

    public void Reach(int score, double now)
    {
        if (score > Score) (Score, ScoredAt) = (score, now);
    }

    /// <summary>What changes while they play.</summary>
    public JsonObject Standing() => new() { ["sid"] = sid, ["score"] = Score, ["status"] = (int)Status, ["rank"] = Rank };

    public JsonObject Whole()
    {
        var whole = Standing();
        foreach (var (key, value) in card) whole[key] = value?.DeepClone();
        return whole;
    }
}
