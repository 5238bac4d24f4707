namespace Game.Social;

/// <summary>What the server answers for each challenge.</summary>
/// <typeparam name="T">A list of scores or players, the best first.</typeparam>
public class ChallengeAnswers<T>
{
    public List<T>? beginner, skilled, master;

    /// <summary>Days and hours that the day's board still stands, joined by "-".</summary>
    public string? leftDay;

    public List<T>? Of(string name) => name switch { "beginner" => beginner, "skilled" => skilled, _ => master };
}
