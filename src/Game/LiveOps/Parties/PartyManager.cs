using System.Collections;
using Game.Analytics;
using Game.Config;
using Stage.Nodes;
using Stage.Routines;

namespace Game.LiveOps;

/// <summary>Fetches the parties that the configuration lists, and lets each begin and end in its time.</summary>
/// <remarks>
/// The clock is asked every few seconds and never waited for, so that one that is moved starts and ends parties all the same.
/// </remarks>
public sealed class PartyManager : Component
{
    private const float CheckSeconds = 2;

    /// <summary>Whoever lists the parties of a year does not want them all at once.</summary>
    private static readonly TimeSpan PreloadBefore = TimeSpan.FromDays(7);

    private int countPartyProcessed, countPartyReceived, year;

    public static PartyManager? Instance { get; private set; }

    /// <summary>Those that this run knows, in the order in which they came.</summary>
    public List<Party> Parties { get; } = [];

    /// <summary>Each listed address has answered, well or not.</summary>
    public bool IsInitialized => countPartyProcessed >= countPartyReceived;

    /// <summary>The player's clock, moved by what a developer wants.</summary>
    public static DateTime CurrentTime => TimeManager.Instance.GameTime + PartyDebug.Offset;

    public static void Start()
    {
        if (Instance == null) SceneTree.KeptScene.Add(nameof(PartyManager)).Add<PartyManager>();
    }

    public bool PostProcessParty(string partyJson)
    {
        if (Party.ParseFromJSON(partyJson) is not { } party) return false;
        if (Parties.Exists(known => known.partyID == party.partyID)) return true;
        party = PartyDebug.GetLocalParty(party.partyID) ?? party;
        Parties.Add(party);
        if (CurrentTime < party.endAt && CurrentTime > party.startAt - PreloadBefore) PartyListener.Preload(party);
        return true;
    }

    /// <summary>Puts a party that a developer changed in the place of the one it was.</summary>
    public void Replace(Party party)
    {
        var place = Parties.FindIndex(known => known.partyID == party.partyID);
        if (place < 0) return;
        if (Parties[place].IsApplied) Deactivate(Parties[place]);
        Parties[place] = party;
    }

    /// <summary>Begins and ends what is due.</summary>
    public void Check(DateTime now)
    {
        // Those that end make room first.
        foreach (var party in Parties)
            if (party.StepAt(now) == PartyStep.End) Deactivate(party);
        foreach (var party in Parties)
            if (party.StepAt(now) == PartyStep.Begin) Activate(party);
    }

    protected override void Created() => Instance = this;

    protected override void Started() => Run(Watch());

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }

    /// <summary>What comes again each year has a file for each.</summary>
    private void Fetch()
    {
        year = TimeManager.Instance.GameTime.Year;
        var urls = ConfigManager.Instance.configsFrb is { } remote ? PartyDebug.Addresses(remote) : [];
        countPartyReceived += urls.Count;
        CSConfigDownloader.DownloadConfig(urls, PostProcessParty, () => countPartyProcessed++);
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            if (year != TimeManager.Instance.GameTime.Year) Fetch();
            // Conditions read the database, and a song is not to stumble over them. Its looks are chosen before it anyway.
            if (!NotificationDeepLink.IsInMiddleOfGame()) Check(CurrentTime);
            yield return Wait.RealSeconds(CheckSeconds);
        }
    }

    private static void Activate(Party party)
    {
        // Conditions count the parties that a player has seen.
        if (party.IsNew) AnalyticsHelper.SetAccummulatedCount("party_start", AnalyticsHelper.GetAccumulatedCount("party_start") + 1);
        party.Mark(true);
        PartyListener.Apply(party);
    }

    private static void Deactivate(Party party)
    {
        party.Mark(false);
        PartyListener.TakeBack(party);
    }
}
