namespace Game.Services;

/// <summary>
/// The services outside the game, each behind one interface. These answer in this process: what they are told stays in a file of
/// limited size on this machine. A build with another service, or a test, puts its own in their place before the kit starts.
/// </summary>
public static class OutsideServices
{
    /// <summary>All that was sent, in this process' file "events.txt".</summary>
    public static EventJournal Journal { get; } = new("events.txt");

    public static IAnalyticsService Analytics { get; set; } = new LocalAnalytics(Journal);

    public static IAttributionService Attribution { get; set; } = new LocalAttribution(Journal);

    public static IAdMediation Videos { get; set; } = new HouseVideos();

    /// <summary>None on a desktop: players are known by the account at the game's server alone.</summary>
    public static IPlatformSignIn? SignIn { get; set; }

    /// <summary>Puts the services of this process back, for tests.</summary>
    internal static void Reset()
    {
        Analytics = new LocalAnalytics(Journal);
        Attribution = new LocalAttribution(Journal);
        Videos = new HouseVideos();
        SignIn = null;
    }
}
