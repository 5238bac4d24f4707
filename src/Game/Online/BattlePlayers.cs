using Game.Kit;
using Game.Profile;
using Game.Social;

namespace Game.Online;

/// <summary>How the players of a battle are shown, wherever they are.</summary>
public static class BattlePlayers
{
    private const int DigitsShown = 4;

    /// <summary>The player has no account, and is called by a number.</summary>
    public static bool IsGuest(this ServerPlayerView player) => player.user_id?.Contains(BattleModeLogin.Guest) == true;

    public static bool IsGone(this ServerPlayerView player) => player.status is (int)PLAYER_VIEW_STATUS.DIE or (int)PLAYER_VIEW_STATUS.OUT_ROOM;

    public static bool IsRunning(this ServerPlayerView player) => player.status == (int)PLAYER_VIEW_STATUS.RUNNING;

    public static string ShownName(this ServerPlayerView player) =>
        player.user_name is { } name && name.StartsWith(BattleModeLogin.Guest, StringComparison.Ordinal) ? Localization.Get("Battle.Guest", name[^DigitsShown..]) : player.user_name ?? "";

    /// <param name="own">The player's own sid: they read "you".</param>
    public static string ShownName(this ServerPlayerView player, string own) => player.sid == own ? Localization.Get("569") : player.ShownName();

    /// <summary>For places that hold one short word: of players who are called by a number, what tells them apart.</summary>
    public static string ShortName(this ServerPlayerView player, string own) =>
        player.sid != own && player.user_name is { } name && (name.StartsWith(BattleModeLogin.Guest, StringComparison.Ordinal) || UserProfileServices.IsNumber(name))
            ? "#" + name[^DigitsShown..] : player.ShownName(own);

    /// <summary>A picture for the parts of screens; empty for the plain one.</summary>
    public static string Picture(this ServerPlayerView player) =>
        APIRankingController.GetUrlAvatar(player.sid == SocketIOManager.Instance.sid ? APIRankingController.ShownAvatar : player.avatarType ?? "");

    /// <summary>The frame and the medal that a season gave them.</summary>
    public static Portrait Wear(this Portrait portrait, ServerPlayerView player) =>
        portrait.Wear(APIRankingController.GetUrlFrame(player.avatarFrameType ?? ""), APIRankingController.GetUrlFrame(player.avatarFrameSubType ?? ""));

    /// <summary>The same for the player's own.</summary>
    public static Portrait WearOwn(this Portrait portrait) =>
        portrait.Wear(APIRankingController.GetUrlFrame(APIRankingController.Frame), APIRankingController.GetUrlFrame(APIRankingController.SubFrame));

    /// <summary>The player's mute list knows them by their account, or by their device, which may be the player's own too.</summary>
    public static bool IsMuted(this ServerPlayerView player) =>
        player.sid != SocketIOManager.Instance.sid && Muted.CheckUserMute(player.user_id ?? "", player.device_id ?? "");

    public static MuteUser Muted => PlayerDataService.Instance.GetPlayerData().SyncLocalData.muteUser ??= new MuteUser();
}
