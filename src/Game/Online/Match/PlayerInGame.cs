/*
 * Draws one place of the standings over the lanes and keeps it in step with the player who holds
 * it. Lay builds the card once; Refresh may then hand it a different player at any time, and
 * compares sids to tell whether picture and name must change. Taps and emotes work on the player
 * last given to Refresh. The engine decides whether the card can be tapped, for other players can
 * be watched only in spectator mode.
 */
using System.Numerics;
using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>A player's place over the lanes: their score, their place, and what they feel about it.</summary>
public sealed class PlayerInGame : Part
{
    public const float Width = 250, High = 132;

    /// <summary>
    /// One colour for each slot, first place first. Refresh indexes it directly, so a slot outside
    /// 0 to 3 throws.
    /// </summary>
    private static readonly Tint[] placeColours = [Palette.Gold, Palette.Ice, Tint.FromRgb(0xFFA36B), Palette.Lilac];

    private Image face = null!, rankImg = null!;
    private Portrait avatar = null!;
    private Label score = null!, name = null!;
    private Node die = null!, viewMeBtn = null!;
    private Group alive = null!;
    private EmotionSystem _EmotionSystem = null!;
    private int shownScore;

    /// <summary>What moves when the player changes places.</summary>
    internal Box Body { get; private set; } = null!;

    public ServerPlayerView? m_player { get; private set; }

    /// <summary>The match is over for the player: only what somebody sends still pops up.</summary>
    public bool isStopEmotes { get; private set; }

    protected internal override Vector2 NaturalSize => new(Width, High);

    protected internal override void Lay()
    {
        // Everything visible hangs on Body and not on the card's own box, so the card can keep its
        // place in the row while Body glides.
        Body = Box.AddBox("Body").Fill();
        face = Body.AddBox("Face").Fill().AddArt("ui/glass");
        alive = Body.AddBox("Alive").Fill().With<Group>(static group => group.BlocksPresses = false);
        var all = alive.Box();
        avatar = all.AddPart<Portrait>().Wide(92).At(Anchor.Left, 60, 0);
        rankImg = all.AddBox("Rank").PlaceMiddle(Anchor.Left, 22, 42, 48, 48).AddArt("ranks/1");
        score = all.AddBox("Score").FillTop(56, 20, 112, 10).AddLabel("0", TypeScale.Text.Bold().Number() with { Size = 44, SmallestSize = 28 });
        name = all.AddBox("Name").FillTop(40, 74, 112, 10).AddLine("", TypeScale.Small with { Size = TypeScale.Smallest }, Palette.QuietText);
        die = Body.AddBox("Out").PlaceMiddle(Anchor.Left, 60, 0, 92, 92).Node;
        die.Box().AddArt("ui/avatar-mask", Palette.Night.WithAlpha(0.6f));
        die.Box().AddBox("Cross").PlaceMiddle(Anchor.Middle, 0, 0, 60, 60).AddArt("icons/close", Palette.Rose);
        // An invisible area over the whole card catches the tap that starts watching; Refresh
        // turns it on only when there is something to watch.
        viewMeBtn = Body.AddBox("Watch").Fill().Node;
        viewMeBtn.Box().With<Image>(static area => area.Colour = Tint.Clear);
        viewMeBtn.Box().Tappable(ViewPlayer);
        _EmotionSystem = new EmotionSystem(new EmotionComponent(), EmotionGFXComponent.Build(Body.AddBox("Emotion").PlaceMiddle(Anchor.Left, 60, -74, 88, 88)));
        die.IsOn = viewMeBtn.IsOn = false;
    }

    /// <summary>
    /// The slot counts from 0, while the rank pictures count from 1, so slot 0 shows ranks/1.
    /// Picture, frame and name are set only when the sid differs from the last one, but state,
    /// colours and score are set every time.
    /// </summary>
    public void Refresh(string meSid, ServerPlayerView player, int slot)
    {
        var isNew = m_player?.sid != player.sid;
        m_player = player;
        var engine = GamePlayCore.Instance;
        var (isOwn, isWatched) = (player.sid == meSid, engine.isInSpectatorMode && engine.inspectedPlayer?.sid == player.sid);
        die.IsOn = player.IsGone();
        alive.Alpha = die.IsOn ? 0.5f : 1;
        if (isNew)
        {
            avatar.Show(player.Picture(), isGold: isOwn).Wear(APIRankingController.GetUrlFrame(player.avatarFrameType ?? ""), "");
            name.Say(Words.Plain(player.ShortName(meSid)));
        }
        face.Sprite = Art.Sprite(isOwn || isWatched ? "ui/card-selected" : "ui/glass");
        rankImg.Sprite = Art.Sprite($"ranks/{slot + 1}");
        score.Colour = placeColours[slot];
        ShowScore(player.score, isNew);
        viewMeBtn.IsOn = !isOwn && player.IsRunning() && engine.isInSpectatorMode;
        _EmotionSystem.UpdateSid(player.sid ?? "", player.rank);
    }

    public void ShowEmoticon(int emo) => _EmotionSystem.ShowEmotion((EmotionType)emo, true);

    /// <summary>The player is out. Whoever watches them sees it.</summary>
    public void Lose()
    {
        if (!isStopEmotes) _EmotionSystem.ShowDieEmotion();
        if (GamePlayCore.Instance is { isInSpectatorMode: true } engine && engine.inspectedPlayer?.sid == m_player?.sid) engine.FakeDieOnline(m_player!.status.ToString());
    }

    /// <summary>The player has won or lost a place.</summary>
    public void ShowPassEmotion(EmotionType type)
    {
        if (!isStopEmotes && _EmotionSystem.CanPass) _EmotionSystem.ShowEmotion(type, true);
    }

    /// <summary>Shows this player's game on the lanes.</summary>
    public void ViewPlayer()
    {
        var engine = GamePlayCore.Instance;
        if (m_player is not { } player || engine.inspectedPlayer == player) return;
        // Reached only with a player who is not yet the one being watched, so tapping the same
        // card again neither logs nor restarts the change. The score is handed over with the
        // player, as the point from which the engine goes on.
        AnalyticsHelper.Instance.LogSpectatorModeSwitch();
        (engine.inspectedPlayer, engine.lastInspectedPlayerScore) = (player, player.score);
        engine.StartFakeLoading(GamePlayCore.ChangeSeconds, true);
    }

    protected override void Enabled() => this.Hear(MessageBusType.StopAllEmotes, StopEmotes);

    protected override void Update()
    {
        // Tick stops once the emotes are stopped, this player no longer runs, or the own player is
        // watching. Tick2 goes on regardless, since an emote that was sent can still be on show.
        if (!isStopEmotes && m_player?.IsRunning() == true && !GamePlayCore.Instance.isInSpectatorMode) _EmotionSystem.Tick();
        _EmotionSystem.Tick2();
    }

    private void StopEmotes(Message message)
    {
        // Nothing in this class sets it back, so Lose and ShowPassEmotion stay silent from here
        // on, while ShowEmoticon still works.
        isStopEmotes = true;
        _EmotionSystem.Hide();
    }

    /// <summary>
    /// Counts up to the new score in 0.3 seconds, but writes it at once for a new player, whose
    /// number must not start from the last player's, or when the card is not live. An unchanged
    /// score returns before Tween.Stop and so lets a running count finish.
    /// </summary>
    private void ShowScore(int value, bool isNew)
    {
        if (value == shownScore && !isNew) return;
        Tween.Stop(score);
        if (isNew || !IsLive) score.Text = value.ToString();
        else Tween.Number(shownScore, value, 0.3f, at => score.Text = ((int)MathF.Round(at)).ToString(), score).RealTime();
        // Holds the target and not the number on screen. If 200 arrives while the count from 100
        // to 160 is still running, the next count starts at 160.
        shownScore = value;
    }
}
