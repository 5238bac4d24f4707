using Game.Profile;

namespace Game.Social;

/// <summary>Tells others of the server how the player is called and looks, once they have an account there.</summary>
public static class PlayerIdentity
{
    /// <summary>Avatar and country as the profile has them. Nobody waits for it; the next sign-in tells them again.</summary>
    public static void Tell()
    {
        if (!PlayerSignIn.IsMet || FacebookManager.Instance.Current is not { } account) return;
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (account.avatar == profile.AvatarId && account.country == profile.country) return;
        FacebookManager.Instance.Change(account.name, profile.AvatarId, profile.country, static _ => { });
    }

    /// <param name="done">Told why the name cannot be had; null when the player has it now.</param>
    public static void Rename(string name, Action<string?> done) => PlayerSignIn.Meet(isMet =>
    {
        // Without an account any name will do; the server hears of it when the player first needs one.
        if (!isMet) Take(FacebookManager.Instance.IsLogin() ? Localization.Get("142") : null);
        else FacebookManager.Instance.Change(name, PlayerDataService.Instance.GetPlayerData().AvatarId, PlayerDataService.Instance.GetPlayerData().country, Take);

        void Take(string? error)
        {
            if (error == null)
            {
                var profile = PlayerDataService.Instance.GetPlayerData();
                profile.Username = profile.FacebookName = name;
                PlayerDataService.Instance.ForceSave(true);
                MessageBus.Annouce(MessageBusType.SetUsername);
            }
            done(error);
        }
    });
}
