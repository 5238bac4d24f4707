using Game.App;
using Game.Config;
using Game.Profile;
using Game.Social;

namespace Game.Online;

// What the match leaves in the profile: a win or a loss, the rating, and the season's points. Each once.
public sealed partial class ResultOnlineControllerSyncOp3
{
    private bool recorded, rankPointSubmitted;

    /// <summary>What the match did to the rating.</summary>
    public int eloChange { get; private set; }

    /// <summary>Asks a player who leaves a match that goes on, then writes it down.</summary>
    public void OnProgressRecordWinLose(Action onYes)
    {
        if (!isFinishRoom && !recorded && HasMoreToLose()) ShowPopUpLeave(Record);
        else Record();

        void Record()
        {
            RecordAndSaveDataOnline();
            onYes();
        }
    }

    private bool HasMoreToLose() => Standing.Own is { } own
        && (Standing.IsRanked && own.score >= 1 || Standing.Players.Skip(Standing.OwnPlace + 1).Any(BattlePlayers.IsRunning));

    private void ShowPopUpLeave(Action yes)
    {
        if (Standing.IsRanked && !FacebookManager.Instance.IsLogin()) yes();
        else SceneManager.Instance.Ask("364", Standing.IsRanked ? "924" : "496", "Battle.Leave", yes, "Battle.Stay");
    }

    private void RecordAndSaveDataOnline()
    {
        if (recorded) return;
        recorded = true;
        var player = PlayerDataService.Instance;
        var isWin = Standing.Own is { score: > 0 } && Standing.OwnPlace == 0;
        Reports.LogNormalAnalyticParamInt(isWin ? "PlayerWin" : "PlayerLose", "Quantity", 1);
        Reports.LogBattleModeFinish(isWin);
        if (Standing.IsRanked) RecordElo();
        player.AddWinLoseOnlineResult(isWin);
        UpdateProfile(player.GetEloSystem(), player.GetOnlineWin(), player.GetOnlineLose(), false);
    }

    private void RecordElo()
    {
        var (player, before) = (PlayerDataService.Instance, PlayerDataService.Instance.GetEloSystem());
        var place = BattleElo.PlaceOf(Standing);
        var change = BattleElo.Change([.. Standing.Players.Select(static one => one.elo)], place);
        if (change > 0) player.AddEloSystem(change);
        else player.MinusEloSystem(-change);
        eloChange = player.GetEloSystem() - before;
        LogV2.Log($"elo_for_add : {Math.Abs(change)} index me: {place}");
    }

    /// <summary>For players who sign in on the result. The server has counted it for all others.</summary>
    private void AddRankPoint()
    {
        var points = ConfigManager.Instance.configsFrb?.pointForRankBattle ?? [];
        if (rankPointSubmitted || Standing.Own is not { score: > 0 } || Standing.OwnPlace >= points.Count) return;
        rankPointSubmitted = true;
        APIRankingController.Instance.PostScore(points[Standing.OwnPlace], Standing.OwnPlace, null);
    }
}
