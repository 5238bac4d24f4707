using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Social;

/// <summary>
/// Friends whose best score in this song is ahead: each rides in on a tile when the run comes near that score, and a banner
/// names the next one. When nobody is ahead, the player's own best takes their place.
/// </summary>
public sealed class ProgessFriendPointInTile : Component
{
    private const int MIN_SCORE_TO_SHOW = 100, SCORE_FOR_ADD_TO_NOTE = 30;
    private const float PassedFade = 0.3f;

    public Sprite? avatarDefault, bestScore;
    public ProgressScoreInGame? bannerFriend;

    /// <summary>The marks, in the order in which they are passed.</summary>
    public List<InfoPlayerInSong> listPlayer = [];
    public readonly Dictionary<string, Sprite?> dic_Avatar = [];

    /// <summary>All marks have been passed on the banner, or placed on tiles.</summary>
    public bool stopCheckBanner, stopCheckTile;

    /// <summary>The next mark for a tile, and the one on the banner.</summary>
    public int tileIndexCheck, bannerTopIndexCheck = -1;
    public int highScore;

    /// <summary>The tile that carries the latest mark.</summary>
    public int indexShowAudio = int.MaxValue;

    private GamePlayCore? engine;

    private static string OwnId => PlayerDataService.Instance.GetPlayerData().facebook_id;

    private static bool IsBestScoreOn => ConfigManager.Instance.configsFrb is { activeBestScore: true };

    public static void Start()
    {
        GamePlayScene.Built -= HangInto;
        GamePlayScene.Built += HangInto;
    }

    /// <param name="hud">Travels with the camera.</param>
    internal static ProgessFriendPointInTile Build(Node hud) => new Node("Friends", hud).Add<ProgessFriendPointInTile>(friends =>
    {
        friends.avatarDefault = FriendPictures.MakeUsual();
        friends.bestScore = Art.Sprite("ranks/highscore");
        friends.bannerFriend = ProgressScoreInGame.Build(hud, new Vector2(4.3f, 7.3f));
    });

    private static void HangInto(GamePlaySceneController scene) => scene.SongLaid += Build(scene.hud).OnInitFriendCtrl;

    /// <summary>Called once the song is on the lanes.</summary>
    public void OnInitFriendCtrl()
    {
        if (bannerFriend != null) bannerFriend.Node.IsOn = false;
        if (GlobalService.Instance.playmode != GAME_PLAY_MODE.NORMAL) return;
        InitData();
        RegisterEvent();
    }

    public void RegisterEvent()
    {
        UnregisterEvent();
        engine = GamePlayCore.Of(Node);
        engine.OnTile_Setup += OnSetupTile;
        engine.OnTileHit_PointerDown += OnTileHit;
        IncreaseScoreInGame.OnScoreChange += OnScoreChange;
        TileStart.onStartInCheckPoint += OnStartFromCheckPoint;
    }

    public List<InfoPlayerInSong> GetListFriends(int highScore)
    {
        if (!FacebookManager.Instance.IsLogin() || GlobalService.Instance.CurrentSongPlay is not { } song) return [];
        return [.. LevelRankingService.Instance.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId())
            .Where(friend => ScoreOf(friend) >= highScore)
            .OrderBy(ScoreOf)];
    }

    /// <summary>Leaves out those too close to the one before; with nobody left to pass, the player's own best is the mark.</summary>
    public void JumpToBestScore()
    {
        if (listPlayer.Count > 0)
        {
            var previous = 0;
            listPlayer.RemoveAll(friend =>
            {
                var score = ScoreOf(friend);
                var isClose = score < MIN_SCORE_TO_SHOW || score - previous < SCORE_FOR_ADD_TO_NOTE;
                previous = score;
                return isClose;
            });
            foreach (var friend in listPlayer) DowloadAvatarAndCache(friend.player_id);
        }
        else if (highScore >= MIN_SCORE_TO_SHOW)
        {
            listPlayer.Add(new InfoPlayerInSong { score = highScore, scoreMult = highScore, player_name = Localization.Get("569") });
        }
        OnScoreChange(0);
    }

    public void DowloadAvatarAndCache(string id)
    {
        if (string.IsNullOrEmpty(id)) return;
        dic_Avatar.TryAdd(id, avatarDefault);
        FriendPictures.Fetch(id, sprite =>
        {
            dic_Avatar[id] = sprite;
            if (bannerFriend.IsAlive() && bannerFriend!.currId == id) bannerFriend.AddAvatar(sprite);
        });
    }

    public void AddAvatarToBanner()
    {
        var id = listPlayer[bannerTopIndexCheck].player_id;
        bannerFriend?.AddAvatar(string.IsNullOrEmpty(id) ? avatarDefault : dic_Avatar.GetValueOrDefault(id) ?? avatarDefault);
    }

    public Sprite? GetBestScoreSprite() => IsBestScoreOn ? bestScore : avatarDefault;

    /// <summary>The scale at which a picture fills a square of one unit.</summary>
    public Vector2 GetSizeAvatar(Sprite sprite) => sprite == bestScore ? new Vector2(0.8f) : Vector2.One / sprite.Bounds.Size;

    protected override void Disabled() => UnregisterEvent();

    /// <summary>Friends are ordered, left out and passed by the same score.</summary>
    private static int ScoreOf(InfoPlayerInSong friend) => MultiplierSystem.ScoreThatCounts(friend.score, friend.scoreMult);

    private void UnregisterEvent()
    {
        if (engine == null) return;
        engine.OnTile_Setup -= OnSetupTile;
        engine.OnTileHit_PointerDown -= OnTileHit;
        IncreaseScoreInGame.OnScoreChange -= OnScoreChange;
        TileStart.onStartInCheckPoint -= OnStartFromCheckPoint;
    }

    private void InitData()
    {
        if (GlobalService.Instance.CurrentSongPlay is { } song
            && PlayerDataService.Instance.GetPlayerData().GetPlayerSongData(song.GetCorrectSongId(), out var record))
            highScore = record.GetBestScore();
        listPlayer = GetListFriends(highScore);
        JumpToBestScore();
    }

    private void OnSetupTile(TileBase tile)
    {
        if (stopCheckTile || tile is not TileShort { avtRer: { } mark } carrier) return;
        if (tileIndexCheck >= listPlayer.Count)
        {
            stopCheckTile = true;
            return;
        }
        var friend = listPlayer[tileIndexCheck];
        if (ScoreOf(friend) - Counter.GetQuantity(Counter.KeyScore) > SCORE_FOR_ADD_TO_NOTE) return;

        var isOwn = string.IsNullOrEmpty(friend.player_id) || (friend.player_id == OwnId && IsBestScoreOn);
        if ((isOwn ? GetBestScoreSprite() : dic_Avatar.GetValueOrDefault(friend.player_id) ?? avatarDefault) is { } sprite)
        {
            mark.Sprite = sprite;
            mark.Node.LocalScale = GetSizeAvatar(sprite);
        }
        Tween.Stop(mark);
        mark.Alpha = 1;
        mark.IsOn = true;
        if (carrier.objTileLine != null) carrier.objTileLine.IsOn = false;
        indexShowAudio = tile.globalIndex;
        tileIndexCheck++;
    }

    private void OnTileHit(TileBase tile, Vector2 position)
    {
        if (tile.globalIndex != indexShowAudio) return;
        AudioEffectManager.Instance.PlayEffectAddAvatar();
        (tile as TileShort)?.avtRer?.FadeTo(0, PassedFade);
    }

    private void OnScoreChange(int total)
    {
        if (stopCheckBanner) return;
        if (bannerTopIndexCheck < 0) bannerTopIndexCheck = 0;
        else if (bannerTopIndexCheck < listPlayer.Count)
        {
            if (Counter.GetQuantity(Counter.KeyScore) < ScoreOf(listPlayer[bannerTopIndexCheck])) return;
            bannerTopIndexCheck++;
        }

        if (bannerTopIndexCheck >= listPlayer.Count)
        {
            stopCheckBanner = true;
            return;
        }
        var next = listPlayer[bannerTopIndexCheck];
        bannerFriend?.Init(next.player_id, next.player_name, ScoreOf(next));
        AddAvatarToBanner();
    }

    /// <summary>Those below the checkpoint's score have been passed already.</summary>
    private void OnStartFromCheckPoint(int star, int score)
    {
        foreach (var friend in listPlayer)
        {
            if (ScoreOf(friend) >= score) break;
            tileIndexCheck++;
        }
    }
}
