using System.Collections;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Device;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;

namespace Game.Ui.Menu;

/// <summary>What greets the player on each visit to the main menu: one pop-up that has waited, then the news of the features.</summary>
public sealed class PopupSessionController : Component
{
    private const string Rating = "rating", Later = "LATER", Closed = "CLOSED", SongsForLater = "NUMSONGSLATER";
    private const int SongsBeforeRating = 3;

    /// <summary>The first visit of this run is over. It belongs to the player alone: no pop-up waits there.</summary>
    public static bool firstOpenSongList { get; internal set; }

    /// <summary>A feature may put its news before the player now: nothing else lies there, and it is no small child.</summary>
    public static bool IsFreeForNews => firstOpenSongList && !ABTestManager.Instance.IsInKidMode && !SV_Root.IsCovering();

    /// <summary>Raised on each visit after the queue. Features show there what has happened since the last one.</summary>
    public static event Action? Visited;

    private static string Answer => Preferences.GetText(Rating);

    public static bool HasInternet() => Reachability.IsOnline;

    /// <summary>Asks for a rating after a few songs, and once more when the player wanted to be asked later.</summary>
    public static void CheckShowRatePopup()
    {
        if (!CheckWillShowRatePopup()) return;
        var isSecond = Answer == Later;
        SceneManager.Instance.RegisterPopupFlowShow(Scenes.RateMessagePopup, StackPopUpShowFlow.Rating, null, () =>
        {
            if (isSecond) Preferences.SetText(Rating, Closed);
        });
    }

    public static bool CheckWillShowRatePopup()
    {
        if (!InfoPrefabs.Exists(Scenes.RateMessagePopup) || !Browser.IsWebAddress(Settings.Get("RatingUrl")) || IsElsewhere || ABTestManager.Instance.IsInKidMode) return false;
        var played = PlayerDataService.Instance.GetPlayerData().PlayerSongCount;
        return Answer switch
        {
            "" => played >= SongsBeforeRating,
            Later => played >= Preferences.GetInt(SongsForLater, 2 * SongsBeforeRating),
            _ => false,
        };
    }

    protected override void Enabled() => Run(Greet());

    /// <summary>The player looks at a list of songs or another view over the menu.</summary>
    private static bool IsElsewhere => GlobalService.Instance.IsShowingDiscoveryList() || SV_Root.IsCovering();

    private static IEnumerator Greet()
    {
        // The menu is to be seen before anything covers it.
        yield return Wait.Seconds(0.5f);
        // What waits brings coins or leads to battles and shops: nothing for small children.
        if (firstOpenSongList && !IsElsewhere && !ABTestManager.Instance.IsInKidMode)
        {
            CheckShowRatePopup();
            SceneManager.Instance.ShowPopUpWithFlow();
        }
        Visited?.Invoke();
        yield return Wait.Seconds(1);
        firstOpenSongList = true;
    }
}
