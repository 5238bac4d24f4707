using Game.App;
using Game.Config;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Stage.Storage;

namespace Game.Online;

/// <summary>The player's way through the tournaments: into the one that runs, its reward, and on to the next one.</summary>
/// <remarks>Everything here waits for the option that switches tournaments on, which the setting DEVELOPER_FEATURES does.</remarks>
public static class Tournaments
{
    private const string StartKey = "tournament_starttime", EndKey = "tournament_endtime", NameKey = "tournament_name",
        NextIdKey = "next_tournament_id", NextDateKey = "next_tournament_date", OldIdKey = "old_tournament_id", OldNameKey = "old_tournament_name";

    /// <summary>Stands for no next tournament.</summary>
    private const string REG_USER = "reg_this_user";

    private const string Source = "tour";
    private const int Ended = 3;

    /// <summary>What the ranks win; empty until it was loaded.</summary>
    public static TournamentReward[] rewards { get; private set; } = [];

    /// <summary>What stars win; empty until it was loaded.</summary>
    public static TournamentPersonalReward[] personalRewards { get; private set; } = [];

    public static bool IsOn => ABTestManager.Instance.ABTestNextEvolution.isUsingTournament;

    /// <summary>On the first day everything is new enough.</summary>
    public static bool IsOpen => IsOn && GlobalService.Instance.GetTimeLocal().Date > Player.UserFirstPlayDate.Date;

    public static DateTime? Start => DateText.Read(Preferences.GetText(StartKey));

    public static DateTime? End => DateText.Read(Preferences.GetText(EndKey));

    public static DateTime? NextStart => DateText.Read(Preferences.GetText(NextDateKey));

    public static string Name => Preferences.GetText(NameKey).Replace('_', ' ');


    /// <summary>Stars have reached a reward that the player has not taken.</summary>
    public static bool HasClaimable => personalRewards.ElementAtOrDefault(Player.claimedPersonalReward) is { } next && Player.crownsTournament >= next.totalStar;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    private static APIRankingController Api => APIRankingController.Instance;

    /// <summary>Makes the player one of the tournament, once a run, and gives them what the last one has brought.</summary>
    /// <param name="done">When the player is in, or could not be.</param>
    public static void Enter(Action? done = null)
    {
        if (!IsOpen || !TournamentState.needCheckTournament && TournamentState.tournamentStatus >= 0)
        {
            done?.Invoke();
            return;
        }
        TournamentState.needCheckTournament = false;
        LoadRewards(_ => Api.CheckTournament(Player.tournamentUsername ?? Player.Username, Player.tournament_id, text =>
        {
            var tournament = TournamentResponseData.Read(text);
            if (tournament != null) Take(tournament);
            if (tournament is not { status: >= Ended }) done?.Invoke();
            else if (tournament.is_claimed) CheckNextTournament(done);
            else Claim(_ => CheckNextTournament(done), done);
        }, _ => done?.Invoke()));
    }

    /// <summary>Shows the reward that the player was given, if there is one they have not seen.</summary>
    public static void ShowReward()
    {
        var hub = GlobalService.Instance;
        if (hub.tournamentReward is not { Length: > 0 } reward) return;
        hub.tournamentReward = null;
        SceneManager.Instance.OpenPopup(Scenes.TournamentRewardPopup, new TournamentRewardPopupData(reward, "1428", Words.Of("Season.FinalRank", hub.tournamentRank)));
    }

    /// <summary>What can be won; it is asked for once a run.</summary>
    public static void LoadRewards(Action<bool>? done)
    {
        if (rewards.Length > 0)
        {
            done?.Invoke(true);
            return;
        }
        Api.GetRewardConfig(text =>
        {
            if (TournamentResponseData.Read(text) is { } table) FilterRewardTournament(table);
            done?.Invoke(rewards.Length > 0);
        }, _ => done?.Invoke(false));
    }

    /// <summary>Looks up the ranks.</summary>
    /// <param name="done">Told the answer; null where the last one is still new, or where there was none, which the second value tells apart.</param>
    public static void CheckRank(Action<TournamentResponseData?, bool> done) => Api.CheckCurRank(Player.tournament_id, text =>
    {
        var tournament = text.Length == 0 ? null : TournamentResponseData.Read(text);
        if (tournament != null) Take(tournament);
        done(tournament, true);
    }, _ => done(null, false));

    /// <summary>Takes the reward of a tournament that has ended.</summary>
    /// <remarks>Who got no answer asks again and is told the same. With the reward the player is in the next tournament, so none comes twice.</remarks>
    /// <param name="done">Told the final rank and the rewards, which the player has by then; rank -1 for none.</param>
    public static void Claim(Action<TournamentClaim>? done, Action? failed)
    {
        var id = Player.tournament_id;
        Api.ClaimReward(id, text =>
        {
            if (JsonMapper.ReadOr<TournamentClaim?>(text, static () => null) is not { } claim)
            {
                failed?.Invoke();
                return;
            }
            claim.reward = Filter(claim.reward);
            if (Player.tournament_id == id) Take(claim);
            done?.Invoke(claim);
        }, _ => failed?.Invoke());
    }

    /// <summary>Enters the next tournament, if there is one.</summary>
    public static void CheckNextTournament(Action? done)
    {
        if (Preferences.GetText(NextIdKey) is not { Length: > 0 } next)
        {
            done?.Invoke();
            return;
        }
        SceneManager.Instance.SetLoadingVisible(true);
        Api.CheckTournament(Player.tournamentUsername ?? Player.Username, next, text =>
        {
            SceneManager.Instance.SetLoadingVisible(false);
            if (TournamentResponseData.Read(text) is { } tournament) Take(tournament);
            done?.Invoke();
        }, _ =>
        {
            SceneManager.Instance.SetLoadingVisible(false);
            done?.Invoke();
        });
    }

    /// <summary>Takes the rewards of all stars up to a milestone.</summary>
    /// <returns>What the player has got.</returns>
    public static QuestReward[] ClaimMilestones(int last)
    {
        var first = Player.claimedPersonalReward;
        if (last < first || last >= personalRewards.Length || Player.crownsTournament < personalRewards[last].totalStar) return [];
        Player.claimedPersonalReward = last + 1;
        return Give(first, last);
    }

    internal static void KeepNextDate(TournamentResponseData told)
    {
        if (told.next_tournament_date.Length > 0) Preferences.SetText(NextDateKey, told.next_tournament_date);
    }

    internal static void ForgetNextDate() => Preferences.SetText(NextDateKey, "");

    internal static void Take(TournamentResponseData told)
    {
        if (told.players != null) TournamentState.ranks = told.players;
        UpdateTourData(told);
        var own = Array.FindIndex(TournamentState.ranks, static entry => entry.appsflyer_id == Player.appsflyer_id);
        if (own >= 0) GlobalService.Instance.tournamentRank = own + 1;
    }

    private static void UpdateTourData(TournamentResponseData told)
    {
        if (told.tournament_id.Length > 0 && told.tournament_id != Player.tournament_id) Begin(told.tournament_id);
        if (told.start_time.Length > 0) Preferences.SetText(StartKey, told.start_time);
        if (told.end_time.Length > 0) Preferences.SetText(EndKey, told.end_time);
        if (told.season_name.Length > 0) Preferences.SetText(NameKey, told.season_name);
        Preferences.SetText(NextIdKey, told.next_tournament_id == REG_USER ? "" : told.next_tournament_id);
        Preferences.SetText(NextDateKey, told.next_tournament_date);
        TournamentState.tournamentStatus = told.status;
        Preferences.Flush();
    }

    /// <summary>Stars count anew; those of the last tournament still bring what they have reached.</summary>
    private static void Begin(string id)
    {
        if (Player.tournament_id is { Length: > 0 } old)
        {
            Preferences.SetText(OldIdKey, old);
            Preferences.SetText(OldNameKey, Preferences.GetText(NameKey));
            (Player.crownsOldTournament, Player.oldClaimedPersonalReward) = (Player.crownsTournament, Player.claimedPersonalReward);
        }
        (Player.tournament_id, Player.crownsTournament, Player.claimedPersonalReward) = (id, 0, 0);
        PlayerDataService.Instance.ForceSave(true);
        CheckOldPersonalReward();
    }

    private static void CheckOldPersonalReward()
    {
        var (first, last) = (Player.oldClaimedPersonalReward, Array.FindLastIndex(personalRewards, static it => Player.crownsOldTournament >= it.totalStar));
        (Player.crownsOldTournament, Player.oldClaimedPersonalReward) = (0, 0);
        if (last >= first) RewardGifts.Show(Give(first, last));
    }

    private static void Take(TournamentClaim claim)
    {
        if (claim.rank > 0)
        {
            foreach (var reward in claim.reward) reward.Reward(Source);
            (GlobalService.Instance.tournamentReward, GlobalService.Instance.tournamentRank) = (claim.reward, claim.rank);
        }
        // One save keeps both.
        Begin(Preferences.GetText(NextIdKey));
    }

    /// <summary>Those of a kind become one.</summary>
    private static QuestReward[] Give(int first, int last)
    {
        var given = personalRewards[first..(last + 1)].SelectMany(static it => it.reward).GroupBy(static it => it.type)
            .Select(static kind => new QuestReward { type = kind.Key, quantity = kind.Sum(static it => it.quantity) }).ToArray();
        foreach (var reward in given) reward.Reward(Source);
        PlayerDataService.Instance.ForceSave(true);
        return given;
    }

    private static void FilterRewardTournament(TournamentResponseData table)
    {
        if (table is not { tour_reward: { } ranks, personal_reward: { } stars }) return;
        foreach (var tier in ranks) tier.reward = Filter(tier.reward);
        foreach (var milestone in stars) milestone.reward = Filter(milestone.reward);
        (rewards, personalRewards) = (ranks, stars);
    }

    /// <summary>Nobody wins what the game has switched off.</summary>
    private static QuestReward[] Filter(QuestReward[] all) => Array.FindAll(all, static reward => reward.type switch
    {
        QuestRewardType.SONG_SHARD => ABTestManager.Instance.ABTestNextEvolution.isUsingSongShard,
        QuestRewardType.MULTIPLIER or QuestRewardType.INF_MULTIPLIER => MultiplierSystem.IsUsingMultiplier,
        _ => true,
    });
}
