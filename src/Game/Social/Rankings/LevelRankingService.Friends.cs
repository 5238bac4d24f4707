using System.Collections;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Social;

// The friends' ranking: their results from the server, and the player's own from the profile.
public partial class LevelRankingService
{
    private const int MAX_PROCESS_PER_FRAME = 100;

    private bool isSyncFinish;

    /// <summary>The server did not answer the last time.</summary>
    public bool IsFailSyncData { get; private set; }

    public bool IsInit() => playerMe != null;

    public bool IsSyncFinish() => isSyncFinish;

    /// <summary>Reads how the player stands from the profile.</summary>
    public void LoadPlayerMe()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        playerMe = new OnePlayerRankingData
        {
            id = profile.facebook_id, name = profile.facebook_name, avatar = profile.avatarId, country = profile.country, level = profile.Level,
            totalCrown = profile.GetTotalCrown(), totalStar = profile.GetTotalStar(), multiplier = MultiplierSystem.CurrentMultiplier,
            new_rank = profile.SongData.Where(static song => song.Value.score > 0).ToDictionary(static song => song.Key, static song => song.Value.MakeSmall()),
        };
    }

    /// <summary>Asks the server how friends play. The callback hears whether it answered.</summary>
    public void SyncNewFromServer(Action<bool>? onComplete = null)
    {
        if (!FacebookManager.Instance.IsLogin())
        {
            LogV2.LogWarning("SyncNewFromServer: Can not sync if not login Facebook");
            onComplete?.Invoke(false);
            return;
        }
        LoadPlayerMe();
        FacebookManager.Instance.InitFriendFBList(friends =>
        {
            if (friends == null) FailParseUpdate(onComplete);
            else QueryLevelRankFriendsInParse([.. friends.data.Select(static friend => friend.id)], onComplete);
        });
    }

    /// <summary>The player is called otherwise, or has another picture.</summary>
    internal void ShowSelfAnew()
    {
        if (!isSyncFinish) return;
        LoadPlayerMe();
        Async.Api.Run(IEUpdateNewRankingData(infoAllSong.dicFriend, null));
    }

    /// <summary>The player's index among friends in a song; -1 while there is none, or nobody to compare with.</summary>
    public int GetRankMeBySong(string songId) => infoAllSong.DicSong.TryGetValue(songId, out var song) && song.listPlayer.Count > 1 ? song.rankMe : -1;

    /// <summary>The friend whom the player has just passed.</summary>
    public InfoPlayerInSong? GetYouBeatPlayerBySong(string songId) =>
        infoAllSong.DicSong.TryGetValue(songId, out var song) && song.rankMe is >= 0 and var now && (now < song.rankMeOld || song.rankMeOld < 0)
            ? song.listPlayer.ElementAtOrDefault(now + 1)
            : null;

    /// <summary>Puts the player's new result among those of the friends.</summary>
    public void AddorUpdateMeScore(string songId, int crown, int star, int scoreMult)
    {
        if (playerMe is not { } me || !isSyncFinish) return;
        var multiplier = MultiplierSystem.CurrentMultiplier;
        var row = new InfoPlayerInSong(me.id, me.name, crown, star, multiplier == 0 ? 0 : scoreMult / multiplier, scoreMult, me.multiplier, me.level, me.country) { avatar = me.avatar };
        if (infoAllSong.AddorUpdateMeScore(songId, row)) LoadPlayerMe();
    }

    internal void TakeOwnResult(SongRun run)
    {
        if (run is { HasStarted: true, IsBest: true, Song: { } song })
            AddorUpdateMeScore(song.GetCorrectSongId(), Math.Max(run.Stars - 3, 0), Math.Min(run.Stars, 3), run.Score);
    }

    private void QueryLevelRankFriendsInParse(List<string> friendsId, Action<bool>? onComplete) =>
        CloudCall.AskSparingly<CloudFriendDataResult>("QueryLevelRankFriendsInParse", new() { ["friends_id"] = friendsId }, isForced: true, answer =>
        {
            if (answer == null) FailParseUpdate(onComplete);
            else Async.Api.Run(IEUpdateNewRankingData(answer.data, isDone =>
            {
                SaveToLocal();
                onComplete?.Invoke(isDone);
            }));
        });

    /// <summary>Many friends with many songs are spread over several frames.</summary>
    private IEnumerator IEUpdateNewRankingData(Dictionary<string, OnePlayerRankingData> friends, Action<bool>? complete)
    {
        var next = new AllSongRanking { dicFriend = friends, lastUpdate = DateTime.Now.Ticks };
        var count = 0;
        foreach (var player in friends.Values.Append(playerMe!))
        {
            if (string.IsNullOrEmpty(player.id)) continue;
            foreach (var (song, best) in player.RankDict)
            {
                var row = new InfoPlayerInSong(player.id, player.name, best.crown, best.star, best.score, best.scoreMult, player.multiplier, player.level, player.country) { avatar = player.avatar };
                if (next.DicSong.TryGetValue(song, out var known)) known.AddOrUpdatePlayer(row);
                else next.DicSong[song] = new InfoInASong(song, [row]);
                if (++count % MAX_PROCESS_PER_FRAME == 0) yield return null;
            }
        }
        foreach (var song in next.DicSong.Values)
        {
            song.listPlayer.Sort(CompareInfoPlayerInSong.Instance);
            song.UpdateRankMe(playerMe!.id);
            if (++count % MAX_PROCESS_PER_FRAME == 0) yield return null;
        }
        infoAllSong = next;
        (isSyncFinish, IsFailSyncData) = (true, false);
        MessageBus.Annouce(MessageBusType.FinishSyncLevelRanking);
        complete?.Invoke(true);
    }

    private void FailParseUpdate(Action<bool>? onComplete)
    {
        (isSyncFinish, IsFailSyncData) = (false, true);
        MessageBus.Annouce(MessageBusType.FailSyncLevelRanking);
        onComplete?.Invoke(false);
    }
}
