using Game.App;
using Game.Kit;
using Game.Profile;
using Game.Services;

namespace Game.Social;

/// <summary>Ties the player's account at the platform to the one at the game's server, if nobody else has it.</summary>
/// <remarks>Only builds whose platform has a sign-in offer it: see <see cref="OutsideServices.SignIn"/>.</remarks>
public static class AccountLinking
{
    public static void Link()
    {
        if (OutsideServices.SignIn is { } platform) platform.SignIn(who =>
        {
            if (who is not { } account) Toast.Show("402", "user");
            else PlayerSignIn.Meet(isMet =>
            {
                if (isMet) CheckAndLinkAccount(new AccountInfo { type = platform.Type, account_id = account.Id, name = account.Name });
                else Toast.Show("402", "globe");
            });
        });
    }

    private static void CheckAndLinkAccount(AccountInfo info) => CloudCall.Ask<LinkAccountResult>("CheckLinkedAccount2", new()
    {
        ["facebook_id"] = FacebookManager.Instance.UserID, ["account_id"] = info.account_id, ["account_type"] = info.type,
    }, answer =>
    {
        if (answer.result is not { } known) End(false);
        else if (known.data.Find(static link => link.facebook_id != FacebookManager.Instance.UserID) is { } other) Warn(info, other);
        else RequestLink(info);
    });

    private static void RequestLink(AccountInfo info) => CloudCall.Ask<LinkAccountResult>("LinkAccount", new()
    {
        ["facebook_id"] = FacebookManager.Instance.UserID, ["account_info"] = JsonMapper.Write(info), ["account_type"] = info.type,
    }, answer =>
    {
        if (answer.result != null && PlayerDataService.Instance.GetPlayerData().AddLinkAccount(info)) PlayerDataService.Instance.ForceSave(true);
        End(answer.result != null);
    });

    private static void Warn(AccountInfo info, AccountInfo other)
    {
        SceneManager.Instance.Tell("Account.Link.Taken", Words.Of("Account.Link.Taken.Text", info.name, other.name));
        MessageBus.Annouce(MessageBusType.LinkAccountChanged);
    }

    private static void End(bool isLinked)
    {
        Toast.Show(isLinked ? "Account.Linked" : "402", isLinked ? "check" : "globe");
        MessageBus.Annouce(MessageBusType.LinkAccountChanged);
    }
}
