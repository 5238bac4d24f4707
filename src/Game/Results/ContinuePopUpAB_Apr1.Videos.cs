using Game.Profile;

namespace Game.Results;

public partial class ContinuePopUpAB_Apr1
{
    /// <summary>How often the player took a video to go on, in this run of the game.</summary>
    public static int numClickAds { get; set; }

    /// <summary>A new player's first video, which is looked at apart from all others.</summary>
    public static bool ConditionEventContinueShow => IsNewcomer && numClickAds == 1;

    private static bool IsNewcomer => GlobalService.Instance.IsNewUser() && !PlayerDataService.Instance.isTutorialDone;
}
