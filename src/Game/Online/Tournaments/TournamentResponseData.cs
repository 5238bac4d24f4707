using Game.Profile;

namespace Game.Online;

/// <summary>How a tournament stands.</summary>
public sealed class TournamentResponseData
{
    public string tournament_id = "";
    public int type;
    public bool is_claimed;

    /// <summary>Lines stand for blanks.</summary>
    public string season_name = "";

    public string start_time = "", end_time = "";

    /// <summary>2 while it runs, 3 or more once it has ended.</summary>
    public int status = -1;

    /// <summary>The best first.</summary>
    public TournamentPlayerRank[]? players;

    /// <summary>For stars that are won while it runs.</summary>
    public TournamentPersonalReward[]? personal_reward;

    /// <summary>For the ranks at its end.</summary>
    public TournamentReward[]? tour_reward;

    public string next_tournament_id = "", next_tournament_date = "";

    public static TournamentResponseData? Read(string? json) => JsonMapper.ReadOr<TournamentResponseData?>(json, static () => null);
}
