/*
 * Builds a small card of actions that opens under a seat in a custom room. The menu is made once,
 * hidden, and MutilItemView calls ShowInfoDropBox when its seat is tapped; that remembers the seat
 * and the sid of its player, picks the rows that apply and places the card. The rows then act on
 * whoever the seat holds at the moment of the tap, not on a stored player. That is why Follow has
 * to run after the seats change: it hides the menu once the seat's sid is no longer the remembered
 * one.
 */
using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The menu below a player's place: who they are, and for a host or somebody who is bothered a way to end it.</summary>
public sealed class InfoDropBoxController : ClientHandler
{
    private const float Width = 400;

    private Box card = null!, rows = null!;
    private Row btnKick = null!, btnMute = null!, btnReport = null!;
    private MutilItemView? itemView;
    private string? sid;

    /// <param name="page">It lies over all of it, and a tap beside it closes it.</param>
    public static InfoDropBoxController Build(Box page) => page.AddBox("PlayerMenu").Fill().With<InfoDropBoxController>(menu =>
    {
        var all = menu.Box();
        all.With<Image>(static area => area.Colour = Tint.Clear);
        var outside = all.Tappable(menu.ButtonCallBack);
        (outside.GivesWay, outside.Sound) = (false, "");
        menu.card = all.AddBox("Card");
        menu.card.Card();
        menu.rows = menu.card.AddStack(12).PlaceMiddle(Anchor.Top, 0, 0, Width - 48, 100);
        menu.rows.Pivot = new Vector2(0.5f, 1);
        menu.rows.Position = new Vector2(0, -24);
        menu.rows.AddPart<Row>("Info").Show("Battle.Menu.Info", "user").OnClick(menu.Info, hasArrow: false);
        menu.btnMute = menu.rows.AddPart<Row>("Mute").OnClick(menu.ClickMuteUnMuteBtn, hasArrow: false);
        menu.btnReport = menu.rows.AddPart<Row>("Report").Show("Battle.Menu.Report", "info").OnClick(menu.Report, hasArrow: false);
        menu.btnKick = menu.rows.AddPart<Row>("Kick").Show("Battle.Menu.Kick", "close").OnClick(menu.Kick, hasArrow: false);
        menu.Node.IsOn = false;
    });

    /// <summary>Opens for a player of a custom room.</summary>
    public void ShowInfoDropBox(MutilItemView seat)
    {
        // An empty seat, or a room that is not of the NORMAL type, leaves the menu as it was.
        if (seat.itemPlayer is not { } player || Room?.RoomType() != ROOM_TYPE.NORMAL) return;
        (itemView, sid) = (seat, player.sid);
        // For the player's own seat the three rows below go off, which leaves Info alone.
        var isOther = player.sid != Sid;
        btnKick.Node.IsOn = isOther && IsOwner();
        btnMute.Node.IsOn = isOther;
        btnReport.Node.IsOn = isOther && !seat.reported;
        btnMute.Show(player.IsMuted() ? "Battle.Menu.Unmute" : "Battle.Menu.Mute", "mute");
        Node.IsOn = true;
        PlaceBelow(seat.Box());
        card.Enter();
    }

    public void ButtonCallBack() => Node.IsOn = false;

    /// <summary>The places have changed: what is chosen here must not meet whoever has taken that of the player.</summary>
    public void Follow()
    {
        // An emptied seat gives a null sid, which differs from the remembered one and closes the
        // menu. Before the first opening both sides are null, so nothing happens.
        if (itemView?.M_idPlayer() != sid) ButtonCallBack();
    }

    public void Kick()
    {
        // Ownership is asked again here because the row's visibility was settled when the menu
        // opened.
        if (!IsOwner() || itemView?.itemPlayer is not { } player) return;
        KickOut(player.sid!);
        LogV2.Log("kick");
        ButtonCallBack();
    }

    public void ClickMuteUnMuteBtn()
    {
        if (itemView?.itemPlayer is not { } player) return;
        // Removal passes both ids because Mute stores just one of them, the device's or the
        // user's.
        if (player.IsMuted()) BattlePlayers.Muted.RemoveUserMute(player.user_id ?? "", player.device_id ?? "");
        else Mute(player);
        itemView.CheckShowMuteIcon();
        ButtonCallBack();
    }

    public void Report()
    {
        if (itemView?.itemPlayer is not { } player) return;
        LogV2.Log("Report : " + player.user_id);
        // A number that changes with each login names nobody.
        var id = player.IsGuest() ? player.device_id : player.user_id;
        // Decided from the two ids at hand, not from a reply. If either is empty, the seat stays
        // reportable and the failure text is shown.
        var isSent = !string.IsNullOrEmpty(id) && !string.IsNullOrEmpty(Room?.unique_id);
        ReportUser(id, Room?.unique_id, player.sid);
        Mute(player);
        itemView.reported = isSent;
        itemView.CheckShowMuteIcon();
        ButtonCallBack();
        SceneManager.Instance.Tell(isSent ? "1082" : "323", isSent ? "1083" : "Battle.Report.Failed");
    }

    public void Info()
    {
        LogV2.Log("info");
        ButtonCallBack();
        // Closing hides the node but keeps itemView, so the seat can still be asked after it.
        itemView?.ShowMeInfo();
    }

    private static void Mute(ServerPlayerView player)
    {
        // The device id is preferred and the user id stands in when it is empty; with both empty
        // nobody is muted.
        if ((string.IsNullOrEmpty(player.device_id) ? player.user_id : player.device_id) is { Length: > 0 } id) BattlePlayers.Muted.AddUserMute(id);
    }

    private void PlaceBelow(Box seat)
    {
        var page = this.Box();
        // Counts the rows that are switched on, so their visibility must be set before this runs.
        var shown = rows.Node.Children.Count(static row => row.IsOn);
        // Rows, gaps of 12 between them, and 24 of margin above and below. Four rows give 4 *
        // Row.Height + 36 + 48; a single row has no gap and gives Row.Height + 48.
        var height = shown * Row.Height + (shown - 1) * 12 + 48;
        var middle = page.FromScreen(seat.OnScreen.Center) - page.Area.Min;
        // Keeps the card's middle half its width plus the page margin away from either side.
        // Math.Clamp throws if the page is narrower than the card and both margins.
        var x = Math.Clamp(middle.X, Width / 2 + Space.Page, page.Width - Width / 2 - Space.Page);
        // The y is that of the card's middle: down half the seat, a gap of 24, then half the card.
        // A seat 200 high and a card 300 high put it 100 + 24 + 150 = 274 below the seat's middle.
        card.PlaceMiddle(Anchor.BottomLeft, x, middle.Y - seat.Height / 2 - 24 - height / 2, Width, height);
    }
}
