namespace Game.Services;

/// <summary>The account that players have with the platform they play on.</summary>
public interface IPlatformSignIn
{
    /// <summary>What players call it.</summary>
    string Name { get; }

    /// <summary>By what the game's server tells it from others, such as "platform".</summary>
    string Type { get; }

    /// <summary>Asks the player to sign in there.</summary>
    /// <param name="done">Told who it is, by an id that never changes; null when nobody signed in.</param>
    void SignIn(Action<(string Id, string Name)?> done);
}
