using Game.App;
using Game.Profile;

namespace Game.Online;

/// <summary>What a finished ranked battle means for the invitations to the next one.</summary>
public static class RankedPlays
{
    /// <summary>Nobody has to be invited to ranked battles who just comes from one.</summary>
    public static void SetLastTimePlayed(this LocalRankBMData standing)
    {
        standing.battleRankingTrace.lastTimePlayed = DateTime.Now.Ticks;
        SceneManager.Instance.RemovePopupFlowShow(Scenes.BattleRankingPromotePopup);
    }
}
