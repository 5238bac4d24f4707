/*
 * Lays out up to four player tiles in a row and keeps them in step with the standing of a battle.
 * Build makes the tiles in a hidden list; Setup shows as many as there are players and centres
 * them; Refresh then rewrites them, plays reactions to changed places and hands the order to the
 * glide. A tile belongs to a player by index in the standing, while LastRank and lost follow
 * players by sid from one Refresh to the next.
 */
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Ui;

namespace Game.Online;

/// <summary>The players of the match in the order of their places, over the lanes.</summary>
public sealed class PlayerInGameController : ClientHandler
{
    private const int Seats = 4;
    private const float Step = PlayerInGame.Width + 12;

    private readonly PlayerInGame[] listItem = new PlayerInGame[Seats];

    /// <summary>By sid; 0 for a place that was never seen.</summary>
    private readonly Dictionary<string, int> LastRank = [];

    /// <summary>By sid. Whoever is out may still lose places.</summary>
    private readonly HashSet<string> lost = [];

    private PlaceGlide glide = null!;
    private BattleStanding? standing;

    public static PlayerInGameController Build(Box page) => page.AddBox("Places").FillTop(PlayerInGame.High, 16).With<PlayerInGameController>(list =>
    {
        for (var i = 0; i < Seats; i++) list.listItem[i] = list.Box().AddPart<PlayerInGame>().At(Anchor.Middle, (i - 1.5f) * Step, 0);
        list.glide = new PlaceGlide([.. list.listItem.Select(static item => item.Body)], new Vector2(Step, 0));
        list.Node.IsOn = false;
    });

    public void Setup(BattleStanding standing)
    {
        this.standing = standing;
        Node.IsOn = true;
        this.Box().Enter();
        for (var i = 0; i < Seats; i++)
        {
            listItem[i].Node.IsOn = i < standing.Players.Count;
            // Centres however many play: three players sit at -1, 0 and 1 steps, two at -0.5 and
            // 0.5.
            listItem[i].At(Anchor.Middle, (i - (standing.Players.Count - 1) / 2f) * Step, 0);
        }
        foreach (var player in standing.Players) LastRank[player.sid!] = 0;
    }

    public void Refresh(BattleStanding standing)
    {
        // Compared again after the loop, so several losses in one refresh sound only once.
        var lostBefore = lost.Count;
        for (var i = 0; i < Math.Min(Seats, standing.Players.Count); i++)
        {
            var player = standing.Players[i];
            // Read before the new rank overwrites it; 0 means no earlier refresh, so nobody reacts
            // to their first rank.
            var before = LastRank.GetValueOrDefault(player.sid!);
            LastRank[player.sid!] = player.rank;
            listItem[i].Refresh(standing.Sid, player, i);
            if (before != 0 && player.rank != before && !player.IsGone()) listItem[i].ShowPassEmotion(player.rank > before ? EmotionType.Cry : EmotionType.Laughing);
            // Add is true only the first time a sid goes in, so Lose runs once per player.
            if (player.IsGone() && lost.Add(player.sid!)) listItem[i].Lose();
        }
        glide.Follow(standing.Players);
        if (lost.Count > lostBefore) AudioEffectManager.Instance.PlayOnlineDeath();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.FakeDieOnline, WatchAnother);
    }

    protected override void OnRoomEmo(string sid, int emoIdx) => Array.Find(listItem, item => item.m_player?.sid == sid)?.ShowEmoticon(emoIdx);

    /// <summary>The watched player is out: the first one who still plays takes their place.</summary>
    private void WatchAnother(Message message)
    {
        // Searches the standing given to Setup. The score is set along with the player so that the
        // two stay a pair.
        if (GamePlayCore.Instance is { isInSpectatorMode: true } engine && standing?.Players.FirstOrDefault(BattlePlayers.IsRunning) is { } next)
            (engine.inspectedPlayer, engine.lastInspectedPlayerScore) = (next, next.score);
    }
}
