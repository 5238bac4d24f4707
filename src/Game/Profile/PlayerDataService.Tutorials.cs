using Game.Config;
using Stage.Storage;

namespace Game.Profile;

// What the player has been shown, and which songs were ever started.
public partial class PlayerDataService
{
    private ListTappedStart tapped = new();

    /// <summary>A developer went around the tutorials: they count as done in this run.</summary>
    public static bool isTutorialSkipped;

    /// <summary>The player asked to see the tutorial again.</summary>
    public bool forceTutorial;

    /// <summary>The step of the second tutorial, counted in memory during play.</summary>
    public int tempTutorial2Step;

    /// <summary>The first tutorial is behind the player. A flow that puts the songs in order counts it under another number.</summary>
    public bool isTutorialDone
    {
        get => isTutorialSkipped || (!forceTutorial && Preferences.GetInt(ProfileKeys.NewUser, -1) == DoneMark);
        set
        {
            if (value) Preferences.SetInt(ProfileKeys.NewUser, DoneMark);
        }
    }

    public bool isOnBoard1stHomeDone
    {
        get => Preferences.GetInt(ProfileKeys.FirstHome, -1) > 0;
        set
        {
            if (value) Preferences.SetInt(ProfileKeys.FirstHome, 1);
        }
    }

    public bool isOnBoardBadgeDone
    {
        get => Preferences.GetInt(ProfileKeys.OnboardingBadge, -1) > 0;
        set
        {
            if (value) Preferences.SetInt(ProfileKeys.OnboardingBadge, 1);
        }
    }

    public int Tutorial2Step
    {
        get => Math.Max(GetPlayerData().tutorial2Step, tempTutorial2Step);
        set => GetPlayerData().tutorial2Step = value;
    }

    private static int DoneMark => ConfigManager.Instance.configsFrb?.TutorialFlow is { NeedRearrange: true } ? 2 : 1;

    /// <summary>Begins the tutorial again, or ends such a replay.</summary>
    public void SetTutorialState(bool isReplayed)
    {
        Tutorial2Step = isReplayed ? 0 : 2;
        forceTutorial = isReplayed;
        GlobalService.Instance.onBoardingStep = isReplayed;
    }

    public bool IsInForceTutorial() => forceTutorial;

    public void InitTappedSongs() =>
        tapped = JsonMapper.ReadOr(Preferences.GetText(ProfileKeys.TappedSongs), static () => new ListTappedStart());

    /// <summary>Whether the song was ever started with a tap on its start tile.</summary>
    public bool IsTapStarted(int songId) => tapped.songs.Contains(songId);

    public void SetTapStarted(int songId)
    {
        tapped.songs.Add(songId);
        SaveTappedSongs();
    }

    public void SaveTappedSongs() => Preferences.SetText(ProfileKeys.TappedSongs, JsonMapper.Write(tapped));

    public int GetTappedCount() => tapped.songs.Count;
}
