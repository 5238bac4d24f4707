using Game.Profile;
using Game.Results;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Writes the player's place among their friends on the result's way to the ranking.</summary>
public static class ResultRank
{
    public static void Start()
    {
        ResultSceneController.Opened -= Show;
        ResultSceneController.Opened += Show;
        MessageBus.Instance.Subscribe(MessageBusType.FinishSyncLevelRanking, static _ =>
        {
            if (SceneTree.Find<ResultSceneController>(hidden: false) is { } result) Show(result);
        });
    }

    private static void Show(ResultSceneController result) =>
        result.buttons.ShowRankingInfo(LevelRankingService.Instance.GetRankMeBySong(GlobalService.Instance.CurrentSongPlay?.GetCorrectSongId() ?? ""));
}
