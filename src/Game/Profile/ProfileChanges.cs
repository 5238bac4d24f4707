using Stage.Frame;

namespace Game.Profile;

/// <summary>News of the player's profile. Features subscribe once, in their Start(); what they hear is in the profile already.</summary>
public static class ProfileChanges
{
    /// <summary>The next game was chosen: its song and mode are those of the hub.</summary>
    public static event Action<GlobalService>? NextGame;

    /// <summary>It is also known how the player found the song. A song that is played again keeps that, and raises nothing.</summary>
    public static event Action<GlobalService>? GameSet;

    public static event Action<ChangedData>? Coins;
    public static event Action<ChangedData>? Diamonds;
    public static event Action<ChangedData>? Level;

    /// <summary>A result was better than the song's record in something.</summary>
    public static event Action<SongImprovement>? Song;

    /// <summary>A song was unlocked, whatever the way; with its key.</summary>
    public static event Action<string>? SongUnlocked;

    /// <summary>The player gave a song their heart; with its key.</summary>
    public static event Action<string>? Favourite;

    /// <summary>So many song shards were won, and where.</summary>
    public static event Action<(int Amount, string Source)>? SongShards;

    /// <summary>The game runs on through midnight.</summary>
    public static event Action? NewDay;

    /// <summary>The profile could not be written; it is tried again with the next change.</summary>
    public static event Action? NotSaved;

    /// <summary>A game that starts anew in this process has listeners of its own.</summary>
    internal static void ForgetListeners()
    {
        NextGame = GameSet = null;
        Coins = Diamonds = Level = null;
        Song = null;
        SongUnlocked = Favourite = null;
        SongShards = null;
        NotSaved = NewDay = null;
    }

    internal static void TellNextGame(GlobalService hub) => Fault.Raise(NextGame, hub);

    internal static void TellGameSet(GlobalService hub) => Fault.Raise(GameSet, hub);

    internal static void TellCoins(int before, int now) => Fault.Raise(Coins, new ChangedData(before, now));

    internal static void TellDiamonds(int before, int now) => Fault.Raise(Diamonds, new ChangedData(before, now));

    internal static void TellLevel(int before, int now) => Fault.Raise(Level, new ChangedData(before, now));

    internal static void Tell(in SongImprovement improvement) => Fault.Raise(Song, improvement);

    internal static void TellSongShards(int amount, string source) => Fault.Raise(SongShards, (amount, source));

    internal static void TellNewDay() => NewDay?.Invoke();

    internal static void TellNotSaved() => NotSaved?.Invoke();

    internal static void TellUnlocked(string song) => Fault.Raise(SongUnlocked, song);

    internal static void TellFavourite(string song) => Fault.Raise(Favourite, song);
}
