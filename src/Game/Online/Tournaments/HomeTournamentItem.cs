/*
 * Puts a tappable row at the head of a leaderboard page that is built while tournaments are open,
 * once Start has hooked it to the event. Update redraws it once a second from the stored dates,
 * and InitData picks the text: a chest to claim, no dates, not begun, running or over. When it is
 * over, ShowEnd asks for the ranks and, if the next start is due, enters that tournament. The two
 * messages it hears reset the timer and the asked flag, so the next frame starts afresh.
 */
using System.Numerics;
using Game.App;
using Game.Kit;
using Game.Profile;
using Game.Social;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Frame;
using Stage.Ui;

namespace Game.Online;

/// <summary>The way into the tournament, above the rankings: what it is called, the player's place, and how long it lasts.</summary>
public sealed class HomeTournamentItem : TapPart
{
    private Image badge = null!;
    private Label rank = null!, name = null!, time = null!;
    private double nextSecond;
    private bool isAsking, hasAsked;

    protected internal override Vector2 NaturalSize => new(1000, 156);

    private static DateTime Now => GlobalService.Instance.GetCurrentTime();

    public static void Start()
    {
        // Taking the handlers off first keeps one of each when Start runs again; otherwise a page
        // would get two rows.
        UGUI_Leaderboard.Built -= AddTo;
        UGUI_Leaderboard.Built += AddTo;
        PopupSessionController.Visited -= Tournaments.ShowReward;
        PopupSessionController.Visited += Tournaments.ShowReward;
    }

    /// <summary>The badge of a rank: one each for the first three, then for the first ten, then for all.</summary>
    public static string BadgeOf(int rank) => rank switch { >= 1 and <= 3 => "ranks/" + rank, >= 4 and <= 10 => "ranks/4", _ => "ranks/5" };

    protected internal override void Lay()
    {
        Box.AddArt("ui/card-selected");
        badge = Box.AddBox("Badge").PlaceMiddle(Anchor.Left, 86, 0, 104, 116).AddArt("ranks/5");
        rank = Box.AddBox("Rank").PlaceMiddle(Anchor.Left, 86, -12, 60, 50).AddLabel("", TypeScale.Small.Centred().Bold().Number());
        name = Box.AddBox("Name").Fill(168, 70, 100, 20).AddLine("", TypeScale.Text.Bold());
        time = Box.AddBox("Time").Fill(168, 24, 100, 80).AddLine("", TypeScale.Small, Palette.Ice);
        Box.AddBox("Arrow").PlaceMiddle(Anchor.Right, -56, 0, 44, 44).AddArt("icons/next", Palette.Ice);
        TakeTaps();
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.UpdateHomeTournament, OnUpdateHome);
        this.Hear(MessageBusType.CloseRewardTournament, OnUpdateHome);
        OnUpdateHome();
    }

    protected override void Update()
    {
        if (Time.RealNow < nextSecond) return;
        nextSecond = Time.RealNow + 1;
        InitData();
    }

    private static void AddTo(Page page)
    {
        if (Tournaments.IsOpen) page.AddHead<HomeTournamentItem>().OnClick(static () => SceneManager.Instance.OpenScreen(Scenes.TournamentPopup));
    }

    /// <summary>
    /// A zero time makes the next Update redraw at once, and the cleared flag lets ShowEnd ask for
    /// the ranks again.
    /// </summary>
    private void OnUpdateHome(Message? message = null) => (nextSecond, hasAsked) = (0, false);

    private void InitData()
    {
        var place = GlobalService.Instance.tournamentRank;
        badge.Sprite = Art.Sprite(BadgeOf(place));
        // The first three have a badge of their own, so the number appears from rank 4 on; rank 0,
        // no rank yet, also stays blank.
        rank.Text = place > 3 ? place.ToString() : "";
        // A chest that can be opened comes before the dates, whatever the phase.
        if (Tournaments.HasClaimable)
        {
            Say("Tour.Claim", "Tour.Claim.Help");
            return;
        }
        var now = Now;
        if (Tournaments.Start is not { } start || Tournaments.End is not { } end) Say("Tour.Title", "Tour.Enter");
        else if (now < start) Say("Tour.Next", Left(start - now));
        else if (now < end) Say(Words.Plain(Tournaments.Name), Words.Of("Tour.Ends", Left(end - now)));
        else ShowEnd(now);
    }

    /// <summary>After the end the ranks are asked for once more; then the next tournament is on its way.</summary>
    private void ShowEnd(DateTime now)
    {
        if (Tournaments.NextStart is { } next && next > now) Say("Tour.Next", Left(next - now));
        else Say(Words.Plain(Tournaments.Name), "Tour.Ended");
        // The first flag allows one request until OnUpdateHome clears it; the second holds back
        // another while an answer is still due, even if a message has cleared the first.
        if (hasAsked || isAsking) return;
        isAsking = hasAsked = true;
        Tournaments.CheckRank((_, _) =>
        {
            isAsking = false;
            // The next start is read again here because the answer may just have stored it, even
            // one that says the tournament was not found.
            if (Tournaments.NextStart is not { } due || due > now) return;
            // A server that fails would be asked again in every frame.
            Tournaments.ForgetNextDate();
            Tournaments.CheckNextTournament(() => OnUpdateHome());
        });
    }

    private void Say(Words first, Words second)
    {
        name.Say(first);
        time.Say(second);
    }

    private static Words Left(TimeSpan span) => Words.Plain(GlobalService.Instance.GetTimeText(span));
}
