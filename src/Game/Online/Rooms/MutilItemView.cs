/*
 * Draws one seat of a room and keeps the player who sits there. RefeshUI is the entry point: it
 * replaces the player and redraws the seat, both for an occupied place and for an empty one. A tap
 * goes to InfoDropBoxController, which reads itemPlayer, sets reported and calls back to
 * CheckShowMuteIcon and ShowMeInfo. The same view serves custom rooms and other matches, with
 * different names, figures and background.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>A place in the room before the match: who sits there, what they are worth, and what they say.</summary>
public sealed class MutilItemView : Component
{
    private PlayerPlace place = null!;
    private Image flagIcon = null!;
    private Node ground = null!, hostObj = null!, iconMute = null!, loadingObj = null!;
    private Label record = null!;
    private ChatInPlayerItem itemChat = null!;

    /// <summary>Null where nobody sits.</summary>
    public ServerPlayerView? itemPlayer { get; private set; }

    /// <summary>The player has reported them since the room last changed.</summary>
    public bool reported { get; internal set; }

    /// <summary>
    /// Null for an empty seat, which the menu's Follow relies on to notice that its player has
    /// left.
    /// </summary>
    public string? M_idPlayer() => itemPlayer?.sid;

    /// <param name="menu">What can be done about a player of a custom room.</param>
    public static MutilItemView Build(Box row, InfoDropBoxController menu)
    {
        var place = row.AddPart<PlayerPlace>("Seat");
        return place.Node.Add<MutilItemView>(seat =>
        {
            (seat.place, var box) = (place, place.Box);
            var ground = box.AddBox("Ground").Fill(0, -64, 0, -16);
            ground.AddArt("ui/card");
            seat.ground = ground.Node;
            // First among its siblings, so that the card lies behind the rest of the seat.
            seat.ground.SiblingIndex = 0;
            seat.loadingObj = box.AddPart<Spinner>().At(Anchor.Top, 0, -90).Node;
            seat.hostObj = Mark("Host", -54, "crown", Palette.Gold).Node;
            seat.iconMute = Mark("Muted", 54, "mute", Palette.RoseText).Node;
            seat.flagIcon = box.AddBox("Flag").PlaceMiddle(Anchor.Top, 52, -140, 48, 32).AddArt("flag-quib/unknown");
            seat.record = box.AddBox("Record").FillBottom(72, -48, 0, 0).AddLabel("", TypeScale.Small with { Size = TypeScale.Smallest, Align = TextAlign.Center }, Palette.QuietText);
            seat.itemChat = ChatInPlayerItem.Build(box);
            // Set once for empty and taken seats alike, since the menu itself turns away a seat
            // without a player.
            place.OnClick(() => menu.ShowInfoDropBox(seat));

            Box Mark(string name, float x, string icon, Tint colour)
            {
                var disc = box.AddBox(name).PlaceMiddle(Anchor.Top, x, -34, 56, 56);
                disc.AddArt("ui/disc");
                disc.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 2, 32, 32).AddArt("icons/" + icon, colour);
                return disc;
            }
        });
    }

    /// <param name="meSid">The player's own.</param>
    /// <param name="player">Null for nobody.</param>
    public void RefeshUI(string meSid, ServerPlayerView? player, bool isCustomMatch, int index)
    {
        // Must be worked out before itemPlayer is replaced on the next line; afterwards both sides
        // would be the same player. A refresh for the same sid gives false.
        var isNew = player != null && player.sid != itemPlayer?.sid;
        (itemPlayer, reported, Node.IsOn, ground.IsOn) = (player, false, true, isCustomMatch);
        (loadingObj.IsOn, hostObj.IsOn, iconMute.IsOn) = (player == null, false, false);
        // Comes before the return for an empty seat, so the flag of a player who has left is
        // replaced too.
        flagIcon.ShowFlag(player?.country);
        record.Node.IsOn = player != null;
        itemChat.Hide();
        if (player == null)
        {
            place.Show(null, doing: "133");
            return;
        }
        // The crown follows the owner named by the connection's current room, so a change of host
        // shows at the next refresh.
        hostObj.IsOn = isCustomMatch && player.sid == SocketIOManager.Instance.Room?.owner;
        // The elo figure needs both a match that is not custom and a configuration that allows it.
        // Without a configuration the level is shown.
        var elo = !isCustomMatch && ConfigManager.Instance.configs is { isShowElo: true } ? Words.Plain($"{Localization.Get("501")} {player.elo}") : Words.Of("Battle.Level", player.level);
        place.Show(isCustomMatch ? player.ShownName(meSid) : player.ShortName(meSid), player.Picture(), doing: elo);
        place.Portrait.Wear(player);
        // Custom rooms put wins and losses on one line, as in 12 · 5 with their labels; other
        // matches break the line between them.
        record.Say(Words.Plain($"{Localization.Get("428")} {player.win}{(isCustomMatch ? "  ·  " : "\n")}{Localization.Get("429")} {player.lose}"));
        CheckShowMuteIcon();
        // Marks a newcomer. A seat redrawn for the same player, or one that is not live yet, stays
        // still.
        if (isNew && IsLive) place.Portrait.Node.Reward();
    }

    /// <summary>
    /// An empty seat gives null here, which the comparison turns into false. The menu calls this
    /// after a mute, an unmute or a report, as the icon does not follow the mute list by itself.
    /// </summary>
    public void CheckShowMuteIcon() => iconMute.IsOn = itemPlayer?.IsMuted() == true;

    public void ShowChat(string? content)
    {
        // Null or empty text leaves a message that is already showing in place.
        if (!string.IsNullOrEmpty(content)) itemChat.InitChatShow(content);
    }

    public void ShowMeInfo()
    {
        if (itemPlayer != null) SceneManager.Instance.OpenPopup(Scenes.ProfileOnlinePopup, itemPlayer);
    }
}
