/*
 * Puts friends' pictures on notes and keeps the banner on the next score to pass. ResetFriends
 * loads the song's ranking into friendPoint when a game is reset; after that, score updates move
 * friendPoint on, and the banner follows. Pictures arrive through a callback into friendPictures,
 * which notes and banner both read, so either may show the usual picture at first.
 */
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Social;
using Stage.Drawing;

namespace Game.Gameplay.TapDriven;

// Friends who are ahead ride in on the notes near their scores.
public abstract partial class TapDrivenField
{
    private const float PictureWidth = 1.5f;

    /// <summary>The banner with the next one.</summary>
    public ProgressScoreInGame? nextFriend;

    private readonly ProgessFriendPoint friendPoint = new();
    private readonly Dictionary<string, Sprite> friendPictures = [];
    private Sprite? usualPicture;
    private int scoreToPass;

    private static string OwnId => PlayerDataService.Instance.GetPlayerData().facebook_id;

    private static bool HasFriends => GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE && !ChordaraGameplayData.IsChallengeMode();

    public bool CanAddAvatarToNextNotes(NoteBase note)
    {
        if (!HasFriends || note.isLongNote || friendPoint.GetFriendToShow(note.globalIndex, Counter.score, OwnId) is not { } friend) return false;
        var isOwn = friend == OwnId;
        var picture = isOwn ? Art.Sprite("ranks/highscore") : PictureOf(friend);
        note.avatarMarker!.Sprite = picture;
        // Dividing by the sprite's size makes a picture 1.5 wide and high whatever its own
        // measure: bounds of 3 by 2 give a scale of 0.5 by 0.75.
        note.avatarMarker.Node.LocalScale = isOwn ? Vector2.One : new Vector2(PictureWidth) / picture.Bounds.Size;
        return true;
    }

    public void UpdateNewPointInProgressShowFriend()
    {
        if (!HasFriends) return;
        var before = friendPoint.Next;
        friendPoint.UpdateProgress(Counter.score);
        // With no friend ahead Next stays null, so only the score test notices that the player's
        // own best is reached.
        if (friendPoint.Next != before || Counter.score >= scoreToPass) ShowNextFriend();
    }

    private void ResetFriends()
    {
        if (Song is not { } song) return;
        var friends = LevelRankingService.Instance.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId());
        friendPoint.Init(friends, OwnId, PlayerDataService.Instance.GetSongData(song)?.GetBestScore() ?? 0);
        foreach (var friend in friendPoint.Ahead)
            if (!friendPictures.ContainsKey(friend.player_id)) FriendPictures.Fetch(friend.player_id, picture => Take(friend.player_id, picture));
        ShowNextFriend();
    }

    private void Take(string friend, Sprite picture)
    {
        // By now the banner may be gone or show someone else, so the picture is always stored but
        // drawn only if the ids still match.
        friendPictures[friend] = picture;
        if (nextFriend is { IsDestroyed: false } && nextFriend.currId == friend) nextFriend.AddAvatar(picture);
    }

    private Sprite PictureOf(string friend) => friendPictures.GetValueOrDefault(friend) ?? (usualPicture ??= FriendPictures.MakeUsual());

    /// <summary>With nobody to pass, the player's own best is the mark.</summary>
    private void ShowNextFriend()
    {
        // Set before the early returns, so that without a visible banner no ordinary score
        // triggers a redraw.
        scoreToPass = int.MaxValue;
        if (nextFriend == null) return;
        var (next, best) = (friendPoint.Next, friendPoint.OwnBest);
        nextFriend.Node.IsOn = HasFriends && (next != null || best > 0);
        if (!nextFriend.Node.IsOn) return;
        scoreToPass = next?.score ?? best;
        nextFriend.Init(next?.player_id, next?.player_name ?? "", scoreToPass);
        nextFriend.AddAvatar(PictureOf(nextFriend.currId));
    }
}
