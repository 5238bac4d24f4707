/*
 * Opening runs a chain of requests: sign-in, rewards, entry, then ranks, which end in Show. Show
 * fills the list from the ranks kept in TournamentState and decides whether the player's own row
 * or the result button is seen. The button claims the final reward, moves on to the next
 * tournament and runs the chain again. Meanwhile Update rewrites the remaining time once a second.
 * Answers can arrive after the popup has closed, hence the IsDestroyed checks.
 */
using Game.App;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Game.Social;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The tournament: its ranking, how long it lasts, the chests for stars, and at its end the reward.</summary>
public sealed class TournamentPopup : SVView
{
    private const int Ended = 3;

    private Page page = null!;
    private Row time = null!;
    private MilestoneCard milestones = null!;
    private OwnRank own = null!;
    private ActionButton getResult = null!;
    private Waiting? waiting;
    private double nextSecond;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>
    /// Also the retry after a failure and the reload after a claim, so it first puts the page back
    /// to waiting. Rewards come before the ranks because ShowRow picks its chests from them.
    /// </summary>
    public override void OnEnableFS()
    {
        getResult.Node.IsOn = false;
        page.Empty.Hide();
        milestones.Show();
        page.ShowWaiting(ref waiting, true);
        PlayerSignIn.Meet(isMet =>
        {
            if (IsDestroyed) return;
            if (!isMet) ShowFailure();
            else Tournaments.LoadRewards(hasRewards =>
            {
                if (IsDestroyed) return;
                // Enter calls back even when the player could not get in; whether there is
                // anything to show is left to the answer of CheckRank.
                if (!hasRewards) ShowFailure();
                else Tournaments.Enter(() => Tournaments.CheckRank(Show));
            });
        });
    }

    public override void OnClose()
    {
        base.OnClose();
        // Makes the row above the rankings redraw with what has changed here.
        MessageBus.Annouce(MessageBusType.UpdateHomeTournament);
    }

    protected override void Update()
    {
        if (Time.RealNow < nextSecond) return;
        nextSecond = Time.RealNow + 1;
        var now = GlobalService.Instance.GetCurrentTime();
        if (Tournaments.Start is not { } start || Tournaments.End is not { } end) time.Show("Tour.Title", "clock");
        else if (now < start) Say("Tour.Starts", start - now);
        else if (now < end) Say("Tour.Ends", end - now);
        else time.Show("Tour.Ended", "clock", second: "Tour.Help");

        void Say(string key, TimeSpan left) => time.Show(Words.Of(key, GlobalService.Instance.GetTimeText(left)), "clock", second: "Tour.Help");
    }

    private void ShowFailure()
    {
        page.ShowWaiting(ref waiting, false);
        page.Empty.ShowNoConnection(OnEnableFS);
    }

    private void Show(TournamentResponseData? answer, bool isAnswered)
    {
        if (IsDestroyed) return;
        // A failed request counts as a failure only when no ranks are kept from before; otherwise
        // the older list is shown. A repeat within three seconds counts as answered, with a null
        // answer, and shows the kept ranks too.
        if (!isAnswered && TournamentState.ranks.Length == 0)
        {
            ShowFailure();
            return;
        }
        page.ShowWaiting(ref waiting, false);
        page.Empty.Hide();
        page.Header.Show(Words.Plain(Tournaments.Name));
        milestones.Show();
        page.List.Count = TournamentState.ranks.Length;
        page.List.Refresh();
        var index = Array.FindIndex(TournamentState.ranks, static entry => entry.appsflyer_id == Player.appsflyer_id);
        own.Node.IsOn = index >= 0;
        if (index >= 0)
        {
            ShowRow(own.Show(index), index);
            // Leaves two rows above the player's own; for the first two indices the list starts at
            // the top.
            page.List.JumpTo(Math.Max(0, index - 2));
        }
        // Only a real answer can turn the button on; null does not match the pattern.
        getResult.Node.IsOn = answer is { status: >= Ended, is_claimed: false };
        if (getResult.Node.IsOn) own.Node.IsOn = false;
    }

    /// <summary>
    /// Fills the rows of the list and the player's own row alike; the index starts at 0, the shown
    /// rank at 1.
    /// </summary>
    private static void ShowRow(RankRow row, int index)
    {
        var entry = TournamentState.ranks[index];
        row.Show(index + 1, entry.name, APIRankingController.GetUrlAvatar(entry.avatar), entry.score, isOwn: entry.appsflyer_id == Player.appsflyer_id);
        // Below the last tier there is nothing to win.
        var tier = Array.FindIndex(Tournaments.rewards, tier => tier.rank > index);
        // The index is one less than the rank, so a tier fits when its last rank is greater than
        // the index: with tiers ending at 1, 3 and 10, rank 4 has index 3 and gets the third. The
        // first three tiers show gold, the fourth the plain chest, later ones blue.
        row.Prize(tier < 0 ? null : tier < 3 ? "items/chest-gold" : tier == 3 ? "items/chest" : "items/chest-blue", ShowInfoTournament);
    }

    private void ClaimMilestone()
    {
        // Every chest whose stars are there opens with the first one.
        var last = Array.FindLastIndex(Tournaments.personalRewards, static it => Player.crownsTournament >= it.totalStar);
        // With one chest taken and last at 2, this gives milestones 1 and 2 together. When no new
        // one is reached, last lies below the count taken, the result is empty, and the tap
        // explains the prizes instead.
        var given = Tournaments.ClaimMilestones(last);
        if (given.Length == 0) ShowInfoTournament();
        else RewardGifts.Show(given);
        milestones.Show();
    }

    private void HideGetResult()
    {
        getResult.Wait(true);
        Tournaments.Claim(claim =>
        {
            if (IsDestroyed) return;
            getResult.Wait(false);
            getResult.Node.IsOn = false;
            // By now Claim has given the rewards and kept them for ShowReward, which clears them
            // as it opens its popup, so the next visit does not show them twice.
            if (claim.rank <= 0) Toast.Show("1174", "trophy");
            else Tournaments.ShowReward();
            Tournaments.CheckNextTournament(OnEnableFS);
        }, () =>
        {
            // The button stays, so the player can tap again.
            if (!IsDestroyed) getResult.Wait(false);
        });
    }

    private static void ShowInfoTournament() => SceneManager.Instance.OpenPopup(Scenes.TournamentInfoPopup);

    [Template(InfoPrefabs.path + nameof(Scenes.TournamentPopup))]
    private static void Build(Node node) => node.Add<TournamentPopup>(view =>
    {
        view.page = Page.Build(node, "Tour.Title", view.OnKeyBack);
        view.page.Header.Action("gift", ShowInfoTournament);
        view.time = view.page.AddHead<Row>();
        view.milestones = view.page.AddHead<MilestoneCard>().OnClick(view.ClaimMilestone);
        view.page.List.Kind = PartBoxes.Rows<RankRow>(ShowRow);
        view.own = OwnRank.Build(view.page.List, view.page.Box);
        // Hidden until Show finds the player among the ranks.
        view.own.Node.IsOn = false;
        view.getResult = view.page.Box.AddPart<ActionButton>("Result").Show("Tour.Result", ButtonLook.Gold).OnClick(view.HideGetResult);
        view.getResult.Box.PlaceMiddle(Anchor.Bottom, 0, 108, 760, ActionButton.MainHeight);
    });
}
