using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>Shows what belongs to each mood of a song, and a flight of sparks where one mood ends and the next begins.</summary>
public sealed class MoodChangeController : Component
{
    private Particles[] moodEffect = [];
    private Particles particleTransition = null!;
    private GamePlayCore? engine;

    /// <summary>The effect that is shown; none for the first mood and while fever hides it.</summary>
    private int idxBck = -1;
    private bool isFever, ignoreFeverMess;

    internal static void Build(Node node, MoodChangeFile file, LookArt? files) => node.Add<MoodChangeController>(it =>
    {
        it.moodEffect = files == null ? [] : [.. file.moods.Select((air, i) => air.AddTo(node, $"Mood{i + 1}", files))];
        foreach (var effect in it.moodEffect) effect.PlaysOnShow = false;
        it.particleTransition = new Node("Transition", node) { LocalPosition = new Vector3(0, -5, 0) }.Add<Particles>(sparks =>
        {
            sparks.Sprite = files?.Sprite(file.art) ?? Art.Sprite(file.art);
            (sparks.Blend, sparks.Order, sparks.IsLocal, sparks.PlaysOnShow) = (Blend.Additive, LaneOrder.Lanes, true, false);
            (sparks.Limit, sparks.Duration, sparks.Bursts) = (24, 0.5f, [new ParticleBurst(0, 24)]);
            sparks.Shape = ParticleShape.Box(10, 1) with { Direction = 90, Spread = 30 };
            (sparks.Speed, sparks.Lifetime, sparks.Size) = (new Between(4, 11), new Between(0.9f, 1.8f), new Between(0.12f, 0.34f));
            (sparks.Colour, sparks.OtherColour) = (Tint.Parse(file.colour), Tint.Parse(file.other));
            sparks.AlphaOverLife = new Curve((0, 0), (0.1f, 0.8f), (1, 0));
        });
    });

    protected override void Enabled()
    {
        ignoreFeverMess = AbtestController.Instance.GetDataOptionAb(ABName.AB_FEVER_MODE5).Split('|') is [_, var second] && second != "on";
        this.Hear(MessageBusType.MoodChange, OnMood);
        this.Hear(MessageBusType.FeverModeColor, OnFeverModeActivate);
        this.Hear(MessageBusType.ActionPhaseBG, OnStar);
        engine = GamePlayCore.GetInstance(false);
        if (engine != null) engine.OnChangeCurrentScale += FollowSpeed;
    }

    protected override void Disabled()
    {
        if (engine != null) engine.OnChangeCurrentScale -= FollowSpeed;
    }

    private void FollowSpeed(float scale)
    {
        foreach (var effect in moodEffect) effect.PlaySpeed = scale;
        particleTransition.PlaySpeed = scale;
    }

    private void OnMood(Message message)
    {
        if (message.data is int mood) ChangeMood(mood);
    }

    private void OnStar(Message message)
    {
        if (message.data is not int star || star is < 1 or > 3) return;
        // A song without moods of its own goes on with the stars.
        if (Profile.GlobalService.Instance.IsMoodChangeAvailable) particleTransition.Play();
        else ChangeMood(star);
    }

    private void ChangeMood(int mood)
    {
        var next = mood <= 0 ? -1 : Math.Min(mood, moodEffect.Length) - 1;
        if (!isFever) particleTransition.Play();
        idxBck = next;
        Show();
    }

    private void OnFeverModeActivate(Message message)
    {
        if (ignoreFeverMess || message.data is not Tint colour) return;
        isFever = colour != Tint.White;
        Show();
    }

    private void Show()
    {
        for (var i = 0; i < moodEffect.Length; i++)
        {
            var isShown = i == idxBck && !isFever;
            if (isShown && !moodEffect[i].IsPlaying) moodEffect[i].Play();
            else if (!isShown) moodEffect[i].Stop();
        }
    }
}
