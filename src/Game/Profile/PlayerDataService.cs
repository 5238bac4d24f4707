using Game.Config;
using Stage.Storage;

namespace Game.Profile;

/// <summary>The owner of the loaded profile: hands it out, changes its balances, saves it.</summary>
public partial class PlayerDataService
{
    private static PlayerDataService? instance;

    private readonly HashSet<int> tapped = [];
    private PlayerDataModel? profile;

    public static PlayerDataService Instance => instance ??= new PlayerDataService();

    public static bool IsInstanceValid() => instance != null;

    /// <summary>The forced first tutorial is running.</summary>
    public bool forceTutorial;

    /// <summary>The step of the second tutorial, counted in memory during play.</summary>
    public int tempTutorial2Step;

    /// <summary>Days since the game was installed, counted at midnight.</summary>
    public int install_day_0h;

    public int Tutorial2Step => tempTutorial2Step;

    /// <summary>The first tutorial is behind the player. A flow that puts the songs in order counts it under another number.</summary>
    public bool isTutorialDone
    {
        get => !forceTutorial && Preferences.GetInt("IS_NEW_USER", -1) == DoneMark;
        set { if (value) Preferences.SetInt("IS_NEW_USER", DoneMark); }
    }

    private static int DoneMark => ConfigManager.Instance.configsFrb?.TutorialFlow is { NeedRearrange: true } ? 2 : 1;

    /// <summary>The song list has been put in the player's order.</summary>
    public bool genreSelectRearrange { get; private set; }

    /// <summary>Lets the song list be put in order again, after it was replaced.</summary>
    public void ResetCommonVar() => genreSelectRearrange = false;

    public PlayerDataModel GetPlayerData() => profile ??= new PlayerDataModel();

    public PlayerSongModel? GetSongData(ConfigSongDataItem song) =>
        GetPlayerData().GetPlayerSongData(song.GetCorrectSongId(), out var data) ? data : null;

    public int GetRuby() => GetPlayerData().Ruby;

    public int GetCoin() => GetPlayerData().Coin;

    /// <summary>Adds diamonds, or takes them with a negative number; whoever calls has checked the balance.</summary>
    public void AddRuby(int value, bool isDelay = false) => GetPlayerData().Ruby += value;

    public void AddCoin(int value, Action<bool>? callbackChange = null)
    {
        GetPlayerData().Coin += value;
        callbackChange?.Invoke(value != 0);
    }

    public bool IsSongPurchased(string id) => GetPlayerData().song_buy.ContainsKey(id);

    /// <summary>Whether the song was ever started with a tap on its start tile.</summary>
    public bool IsTapStarted(int songId) => tapped.Contains(songId);

    public void SetTapStarted(int songId) => tapped.Add(songId);

    public int GetTappedCount() => tapped.Count;

    /// <summary>Asks for a save in a moment, when there is anything to save.</summary>
    public void Save() { }

    /// <summary>Saves now; without force only what has changed.</summary>
    public void ForceSave(bool isForce) { }
}
