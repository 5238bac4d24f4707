namespace Game.Profile;

// The player's account at the social network.
public partial class PlayerDataService
{
    /// <summary>The version of a profile that was made from none of its account's copies, and replaces none unasked.</summary>
    private const int FromNoCopy = -1;

    /// <summary>There from the start of the program on.</summary>
    public static IPlayerAccount? Account { get; set; }

    /// <summary>Copies what the network tells of the player.</summary>
    public void LinkFacebook(IReadOnlyDictionary<string, object?> data)
    {
        var profile = GetPlayerData();
        if (Text(data, "name") is { } name) profile.FacebookName = name;
        if (Text(data, "first_name") is { } first) profile.FacebookFirstName = first;
        if (Text(data, "middle_name") is { } middle) profile.FacebookMiddleName = middle;
        if (Text(data, "last_name") is { } last) profile.FacebookLastName = last;
        if (data.GetValueOrDefault("location") is IReadOnlyDictionary<string, object?> location && Text(location, "name") is { } place) profile.FacebookLocation = place;
        if (Text(data, "id") is { } id && id != profile.facebook_id) (profile.FacebookId, profile.index_update) = (id, FromNoCopy);
        if (Text(data, "email") is { } email) profile.Email = email;
        Save();
    }

    public void UnlinkFacebook()
    {
        var profile = GetPlayerData();
        profile.FacebookName = profile.FacebookFirstName = profile.FacebookMiddleName = profile.FacebookLastName = "";
        profile.FacebookLocation = profile.FacebookId = profile.Email = "";
        Save();
    }

    /// <summary>The player is signed in, and the profile belongs to an account.</summary>
    public bool IsLoginedFacebook() => Account?.IsLogin() == true && !string.IsNullOrEmpty(GetPlayerData().facebook_id);

    /// <summary>The same, for every kind of account; there is only one.</summary>
    public bool IsLoggedIn() => IsLoginedFacebook();

    public string CheckAccountType() => "";

    public void SetCurrentGameTimeSyncData(long currentGameTime) => GetPlayerData().SyncLocalData.current_game_time = currentGameTime;

    public bool IsHideBottomBar() => false;

    private static string? Text(IReadOnlyDictionary<string, object?> data, string key) => data.GetValueOrDefault(key) as string;
}
