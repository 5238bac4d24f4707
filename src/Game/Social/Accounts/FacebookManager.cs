using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.Social;

/// <summary>
/// Who plays: the one gate to the player's account, at a server of players or inside the game. Nobody is signed in while the local
/// configuration has it switched off.
/// </summary>
public class FacebookManager : IPlayerAccount
{
    private const int Refused = 403, TooManyTries = 429;

    private static FacebookManager? instance;
    private LocalAccounts? accounts;
    private Action<CallbackFromFacebook>? callbackLogin;

    private FacebookManager() => PlayerDataService.Account = this;

    public static FacebookManager Instance => instance ??= new FacebookManager();

    /// <summary>Who is signed in; empty for nobody.</summary>
    public string UserID => Current?.id ?? "";

    /// <summary>The account that plays.</summary>
    public LocalAccount? Current => ConfigManager.Instance.configs is { ENABLE_FACEBOOK: true } ? Accounts.Current() : null;

    public LocalAccounts Accounts
    {
        get
        {
            if (accounts != null) return accounts;
            accounts = LocalAccounts.Load();
            Carry();
            return accounts;
        }
    }

    public bool IsLogin() => Current != null;

    /// <summary>Asks who plays. The callback hears the end of it.</summary>
    public void FBLogin(Action<CallbackFromFacebook> callback)
    {
        callbackLogin = callback;
        SV_Root.Instance.LoadPopup(AccountChooser.Name);
    }

    public void FBLogout() => Leave(isUndecided: false);

    /// <param name="isUndecided">The player is asked again which profile to keep when something next needs the account.</param>
    public void Leave(bool isUndecided)
    {
        Accounts.SignOut(isUndecided);
        Carry();
    }

    /// <summary>Makes an account that opens on this machine only. Without a name the server finds one.</summary>
    public void Create(string name, Action<string?> done) => Open("CreateAccount", new()
    {
        ["name"] = name, ["avatar"] = PlayerDataService.Instance.GetPlayerData().AvatarId, ["country"] = PlayerDataService.Instance.GetPlayerData().country,
    }, done);

    /// <summary>Opens an account from another machine.</summary>
    public void Enter(string name, string passphrase, Action<string?> done) => Open("OpenAccount", new() { ["name"] = name, ["passphrase"] = passphrase }, done, "Account.Wrong");

    /// <summary>Lets the account open on other machines.</summary>
    public void Share(string passphrase, Action<string?> done) => Open("ShareAccount", new() { ["passphrase"] = passphrase }, error =>
    {
        // Perhaps only the answer was lost: then nothing but the passphrase opens the account any more, here neither.
        if (error == null || Current is not { } account) done(error);
        else Enter(account.name, passphrase, again => done(again == null ? null : error));
    });

    /// <summary>Changes how the player is called and shown to others.</summary>
    public void Change(string name, string avatar, string country, Action<string?> done) =>
        Open("ChangeAccount", new() { ["name"] = name, ["avatar"] = avatar, ["country"] = country }, done);

    public void InitFriendFBList(Action<FBFriendQuery?> callback) => CloudCall.Ask<FBFriendQuery>("MyFriends", [], answer => callback(answer.result));

    /// <summary>Finds a player by name; from then on each sees how the other plays.</summary>
    public void AddFriend(string name, Action<string?> done) => CloudCall.Ask<FBFriendQuery>("AddFriend", new() { ["name"] = name }, answer => done(FaultOf(answer, "Friends.Unknown")));

    /// <summary>Somebody is in.</summary>
    internal void SignedIn(LocalAccount account)
    {
        Accounts.Use(account);
        Carry();
    }

    /// <summary>The chooser is done with.</summary>
    internal void Answer(CallbackFromFacebook answer)
    {
        var waiting = callbackLogin;
        callbackLogin = null;
        waiting?.Invoke(answer);
    }

    /// <param name="done">Told why it did not work; null when it did.</param>
    /// <param name="refused">What a refusal means, as a key; the server's own words are English.</param>
    private void Open(string function, Dictionary<string, object?> parameters, Action<string?> done, string? refused = null) => CloudCall.Ask<LocalAccount>(function, parameters, answer =>
    {
        if (answer.result != null) SignedIn(answer.result);
        done(FaultOf(answer, refused));
    });

    /// <returns>What to tell the player; null after a success.</returns>
    private static string? FaultOf<T>(CloudResultData<T> answer, string? refused) => answer.code switch
    {
        0 => null,
        TooManyTries => Localization.Get("Account.TooMany"),
        Refused when refused != null => Localization.Get(refused),
        ParseCloudClient.NetworkErrorCode => Localization.Get("142"),
        _ => answer.error ?? Localization.Get("142"),
    };

    private void Carry() => ParseCloudClient.AccountToken = accounts?.Current()?.token ?? "";
}
