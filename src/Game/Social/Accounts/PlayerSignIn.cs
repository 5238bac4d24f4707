using Game.Gameplay.Engine;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Social;

/// <summary>
/// Gives the player an account when something first needs one: that of last time, else a new one that opens on this machine only.
/// Where a server is shared with others, that is soon after the start; else when a ranking is opened.
/// </summary>
public static class PlayerSignIn
{
    private const float AfterStart = 4;

    private static readonly List<Action<bool>> waiting = [];
    private static bool isAsking;

    /// <summary>The player does not want to say now which profile to keep. The next run asks again.</summary>
    private static bool isLeftOpen;

    /// <summary>The server has met the player in this run.</summary>
    public static bool IsMet { get; private set; }

    public static void Start()
    {
        ParseCloudClient.FindServer = OwnServer.Address;
        IsMet = isAsking = isLeftOpen = false;
        waiting.Clear();
        LevelRankingService.Instance.Initial();
        DefeatFriendPopup.Start();
        ProgessFriendPointInTile.Start();
        SongRun.Chosen += static run => LevelRankingService.Instance.PrepareBoard(run.Song);
        SongRun.Ended += static run =>
        {
            // The menu greets the player with their own face.
            UserProfileServices.InitDefaultUserInfoIfNeed();
            LevelRankingService.Instance.TakeOwnResult(run);
            NextRankNote.Tell(run);
            DefeatFriendPopup.Compare();
        };
        MessageBus.Instance.Subscribe(MessageBusType.SetUsername, static _ => LevelRankingService.Instance.ShowSelfAnew());
        MessageBus.Instance.Subscribe(MessageBusType.SetUserAvatar, static _ => LevelRankingService.Instance.ShowSelfAnew());
        MessageBus.Instance.Subscribe(MessageBusType.OnConflictDataPopupClosed, static _ =>
        {
            isLeftOpen = !FacebookManager.Instance.IsLogin();
            // Who chooses neither copy is signed out, and that sign-in never ends by itself.
            if (isAsking && isLeftOpen) End(false);
        });
        if (!string.IsNullOrEmpty(Settings.Get("ServerUrl"))) Async.Call(static () => Meet(static _ => { }), AfterStart);
    }

    /// <param name="done">Hears whether the player has an account that the server knows.</param>
    public static void Meet(Action<bool> done)
    {
        if (IsMet && FacebookManager.Instance.IsLogin())
        {
            done(true);
            return;
        }
        var undecided = FacebookManager.Instance.Accounts.Undecided();
        if (undecided != null && isLeftOpen)
        {
            done(false);
            return;
        }
        UserProfileServices.InitDefaultUserInfoIfNeed();
        waiting.Add(done);
        if (isAsking) return;
        isAsking = true;
        if (undecided != null) FacebookManager.Instance.SignedIn(undecided);
        if (FacebookManager.Instance.IsLogin()) GoOn(mayCreate: true);
        else Create();
    }

    private static void Create()
    {
        var name = PlayerDataService.Instance.GetPlayerData().username ?? "";
        FacebookManager.Instance.Create(name, error =>
        {
            if (error == null) GoOn(mayCreate: false);
            // Somebody else has the name.
            else if (name.Length > 0 && error.Contains("duplicate key")) FacebookManager.Instance.Create("", again => Then(again == null));
            else End(false);
        });

        static void Then(bool isDone)
        {
            if (isDone) GoOn(mayCreate: false);
            else End(false);
        }
    }

    private static void GoOn(bool mayCreate) => CloudLogin.MeetServer(result =>
    {
        // A server that lost its players meets them anew.
        if (result == MeetResult.Unknown && mayCreate && FacebookManager.Instance.Current is { } lost)
        {
            FacebookManager.Instance.Accounts.Forget(lost);
            Create();
            return;
        }
        End(result == MeetResult.Met);
    });

    private static void End(bool isMet)
    {
        (IsMet, isAsking) = (isMet, false);
        var told = waiting.ToArray();
        waiting.Clear();
        foreach (var done in told) done(isMet);
    }
}
