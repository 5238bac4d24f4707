/*
 * Shows one place of the result and whichever player holds it at the moment. Lay builds the
 * contents, SetIndex then fixes the place, and RefreshItem may run any number of times as players
 * move or change state. ShowRubyResult comes after RefreshItem, because it reads whether the login
 * button is on. The methods that switch a button or the points on or off end in Arrange, which
 * fits name and status into the width that is left.
 */
using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Social;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>A place of the match's result, and who has it.</summary>
public sealed class ResultOnlineItemView : Part
{
    /// <summary>
    /// The result page derives the distance between its rows from this.
    /// </summary>
    public const float High = 152;

    private Image face = null!, flagIcon = null!;
    private Portrait avatarSprite = null!;
    private Label lbName = null!, status = null!, lbScore = null!, lbCupShow = null!;
    private Node cupObj = null!, viewMeBtn = null!, loginObj = null!;
    /// <summary>
    /// Differs from any ordinary score, so the first refresh writes the label even for 0.
    /// </summary>
    private int cacheScore = int.MinValue;

    /// <summary>What moves when the player changes places.</summary>
    internal Box Body { get; private set; } = null!;

    /// <summary>From 1.</summary>
    public int index { get; private set; }

    /// <summary>
    /// Goes with the player, not with the row: each refresh sets it anew, so it can pass to another
    /// row when places change.
    /// </summary>
    public bool isMe { get; private set; }

    public ServerPlayerView? m_player { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, High);

    protected internal override void Lay()
    {
        Body = Box.AddBox("Body").Fill();
        face = Body.AddArt("ui/card");
        avatarSprite = Body.AddPart<Portrait>().Wide(104).At(Anchor.Left, 168, 0);
        flagIcon = Body.AddBox("Flag").PlaceMiddle(Anchor.Left, 206, -38, 42, 28).AddArt("flag-quib/unknown");
        lbName = Body.AddBox("Name").AddLine("", TypeScale.Text.Bold());
        status = Body.AddBox("Status").AddLine("", TypeScale.Small, Palette.QuietText);
        lbScore = Body.AddBox("Score").FillRight(220, Space.InCard).AddLabel("0", TypeScale.Text.OnTheRight().Bold().Number() with { Size = 44 });
        cupObj = Body.AddBox("Cup").PlaceMiddle(Anchor.Right, -340, 0, 160, 56).Node;
        cupObj.Box().AddArt("ui/chip");
        cupObj.Box().AddBox("Icon").PlaceMiddle(Anchor.Left, 32, 0, 40, 40).AddArt("icons/trophy", Palette.Gold);
        lbCupShow = cupObj.Box().AddBox("Points").Fill(56, 0, 16, 0).AddLabel("", TypeScale.Small.Centred().Bold().Number(), Palette.Gold);
        viewMeBtn = Body.AddPart<ActionButton>("Watch").Show("Battle.Watch", sign: "video").OnClick(ViewPlayer).Wide(260).At(Anchor.Right, -400, 0).Node;
        loginObj = Body.AddPart<ActionButton>("Login").Show("Battle.Login", sign: "user").OnClick(LoginFacebook).Wide(280).At(Anchor.Right, -380, 0).Node;
        // All three wait for a state that calls for them: RefreshItem decides on the two buttons,
        // ShowRubyResult on the points.
        cupObj.IsOn = viewMeBtn.IsOn = loginObj.IsOn = false;
    }

    /// <param name="place">From 1.</param>
    public void SetIndex(int place)
    {
        // Call it once for each row, after Lay: it needs Body, and every call adds another medal.
        index = place;
        Body.AddBox("Medal").PlaceMiddle(Anchor.Left, 62, 0, 76, 76).AddArt($"ranks/{place}");
    }

    /// <summary>The row shows another player, or the same in another state.</summary>
    public void RefreshItem(BattleStanding standing, ServerPlayerView player)
    {
        // The text is formatted again just when the number changes, as refreshes may be frequent.
        if (cacheScore != player.score) lbScore.Text = (cacheScore = player.score).ToString("N0");
        isMe = player.sid == standing.Sid;
        // Portrait, name and flag are set again just when another player takes the row. The
        // comparison needs the old m_player, so the assignment must stay below it, and isMe must
        // be set above for the gold frame.
        if (m_player?.sid != player.sid)
        {
            avatarSprite.Show(player.Picture(), isGold: isMe).Wear(player);
            lbName.Say(Words.Plain(player.ShownName(standing.Sid)));
            flagIcon.ShowFlag(player.country);
        }
        m_player = player;
        face.Sprite = Art.Sprite(isMe ? "ui/card-selected" : "ui/card");
        // Watching needs a match that goes on, the login below one that is finished, so the two
        // buttons are never on together.
        viewMeBtn.IsOn = !isMe && player.IsRunning() && !standing.IsFinished && GamePlayCore.Instance.isInSpectatorMode;
        loginObj.IsOn = standing.IsFinished && standing.IsRanked && BattleRankingSwitch.IsOn && isMe && player.IsGuest()
            && !FacebookManager.Instance.IsLogin() && ConfigManager.Instance.configsFrb is { useFacebookLogin: true };
        ShowStatus(player, standing.IsFinished);
        Arrange();
    }

    /// <summary>The points of the season that the place has won.</summary>
    public void ShowRubyResult(BattleStanding standing, ServerPlayerView player)
    {
        var points = ConfigManager.Instance.configsFrb?.pointForRankBattle ?? [];
        // The place counts from 1 and the list from 0: place 2 takes points[1], and a place beyond
        // the list shows nothing. Without a configuration the list is empty and no place gets the
        // badge.
        cupObj.IsOn = !loginObj.IsOn && standing.IsRanked && BattleRankingSwitch.IsOn && player.score >= 1 && index <= points.Count;
        if (cupObj.IsOn) lbCupShow.Text = $"+{points[index - 1]}";
        Arrange();
    }

    /// <summary>
    /// Called for the player's own row after signing in, hence the fixed gold. The portrait is
    /// shown again here because RefreshItem skips it while the sid stays the same.
    /// </summary>
    public void HideLogin()
    {
        loginObj.IsOn = false;
        if (m_player != null) avatarSprite.Show(m_player.Picture(), isGold: true);
        Arrange();
    }

    /// <summary>Shows the player's game on the lanes, in place of the result.</summary>
    public void ViewPlayer()
    {
        // A row that has not been refreshed yet has nobody to watch.
        if (m_player is not { } player) return;
        AnalyticsHelper.Instance.LogSpectatorModeClick();
        // The engine learns whom to show, and from which score, before the loading starts and the
        // result is told to hide.
        var engine = GamePlayCore.Instance;
        (engine.inspectedPlayer, engine.lastInspectedPlayerScore) = (player, player.score);
        engine.StartFakeLoading(GamePlayCore.ChangeSeconds, true);
        MessageBus.Annouce(MessageBusType.HideOnlineResult, true);
    }

    private static void LoginFacebook()
    {
        // The button stays as the last refresh left it, so a player may have signed in since; then
        // neither a click is logged nor a login started.
        if (FacebookManager.Instance.IsLogin()) return;
        AnalyticsHelper.Instance.LogFBLoginClick("battle_result");
        CloudLogin.LoginFacebook();
    }

    private void ShowStatus(ServerPlayerView player, bool isFinished)
    {
        // The arm with the guard must come first: a player still running when the match ends is
        // shown as held, otherwise as playing. Any status not named here falls to out.
        var (text, colour) = (PLAYER_VIEW_STATUS)player.status switch
        {
            PLAYER_VIEW_STATUS.RUNNING when isFinished => ("Battle.Status.Held", Palette.Mint),
            PLAYER_VIEW_STATUS.RUNNING => ("Battle.Status.Playing", Palette.Aqua),
            PLAYER_VIEW_STATUS.OUT_ROOM => ("Battle.Status.Left", Palette.QuietText),
            _ => ("Battle.Status.Out", Palette.QuietText),
        };
        status.Say(text);
        // The own row keeps one colour whatever the status, as its card differs too.
        status.Colour = isMe ? Palette.Ice : colour;
    }

    private void Arrange()
    {
        // Space kept free on the right. The points, 160 wide around -340, reach 420 inwards, so
        // 440 leaves 20; a button needs 540 and goes first, and with neither 260 clears the score.
        var right = viewMeBtn.IsOn || loginObj.IsOn ? 540 : cupObj.IsOn ? 440 : 260;
        lbName.Box.FillTop(52, 26, 248, right);
        status.Box.FillTop(40, 80, 248, right);
    }
}
