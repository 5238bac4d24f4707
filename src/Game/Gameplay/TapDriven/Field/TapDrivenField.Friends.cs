using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Social;
using Stage.Drawing;

namespace Game.Gameplay.TapDriven;

// Friends who are ahead ride in on the notes near their scores.
public abstract partial class TapDrivenField
{
    /// <summary>The banner with the next one.</summary>
    public ProgressScoreInGame? nextFriend;

    private readonly ProgessFriendPoint friendPoint = new();
    private Sprite? friendPicture;

    private static string OwnId => PlayerDataService.Instance.GetPlayerData().facebook_id;

    private static bool HasFriends => GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE && !ChordaraGameplayData.IsChallengeMode();

    public bool CanAddAvatarToNextNotes(NoteBase note)
    {
        if (!HasFriends || note.isLongNote || friendPoint.GetFriendToShow(note.globalIndex, Counter.score, OwnId) is not { } friend) return false;
        note.avatarMarker!.Sprite = friend == OwnId ? Art.Sprite("ranks/highscore") : FriendPicture;
        return true;
    }

    public void UpdateNewPointInProgressShowFriend()
    {
        if (!HasFriends) return;
        var before = friendPoint.Next;
        friendPoint.UpdateProgress(Counter.score);
        if (friendPoint.Next != before) ShowNextFriend();
    }

    private Sprite FriendPicture => friendPicture ??= PreparedPicture.Round(Art.Sprite("avatar/avatar_default"));

    private void ResetFriends()
    {
        if (Song is not { } song) return;
        var friends = LevelRankingService.Instance.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId());
        friendPoint.Init(friends, OwnId, PlayerDataService.Instance.GetSongData(song)?.score ?? 0);
        ShowNextFriend();
    }

    private void ShowNextFriend()
    {
        if (nextFriend == null) return;
        nextFriend.Node.IsOn = HasFriends && friendPoint.Next != null;
        if (!nextFriend.Node.IsOn || friendPoint.Next is not { } next) return;
        nextFriend.Init(next.player_id, next.player_name, next.score);
        nextFriend.AddAvatar(FriendPicture);
    }
}
