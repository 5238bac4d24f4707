namespace Game.App;

/// <summary>What opens when the start is over, before the game's own choice: a tapped notification, a link, a song named at the launch.</summary>
public static class FirstScreen
{
    private static readonly List<(Func<bool> Open, bool BeforeLesson)> claims = [];

    /// <param name="open">Opens its screen and says so, or leaves the way to the others.</param>
    /// <param name="beforeLesson">Asked even when the player has not played a song yet.</param>
    public static void Claim(Func<bool> open, bool beforeLesson = false) => claims.Add((open, beforeLesson));

    internal static void Forget() => claims.Clear();

    internal static bool Open(bool isNewPlayer)
    {
        foreach (var (open, beforeLesson) in claims)
            if ((beforeLesson || !isNewPlayer) && open()) return true;
        return false;
    }
}
