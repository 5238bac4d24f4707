using System.Numerics;
using Stage.Motions;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The face that pops up over a player's picture.</summary>
public sealed class EmotionGFXComponent : Component
{
    /// <summary>Of the motions, in the order of the emotions.</summary>
    private static readonly string[] triggers = ["Cry", "Smile", "Comon", "Angry"];

    public MotionPlayer animator { get; private set; } = null!;

    public static string ArtOf(EmotionType type) => "emotes/" + triggers[(int)type].ToLowerInvariant();

    public static EmotionGFXComponent Build(Box place) => place.With<EmotionGFXComponent>(shown =>
    {
        var face = place.AddBox("Face").Fill().AddArt(ArtOf(EmotionType.Laughing));
        shown.animator = face.Node.Add<MotionPlayer>(static player => player.IsRealTime = true);
        foreach (var type in Enum.GetValues<EmotionType>()) shown.animator.AddMotion(Pop(triggers[(int)type], ArtOf(type)));
        place.Node.IsOn = false;
    });

    public void Play(EmotionType type) => animator.Play(triggers[(int)type]);

    /// <summary>It swings in, nods twice and stays.</summary>
    private static Motion Pop(string name, string art) => new Motion(name, 1.6f)
        .Track((node, _) => node.Get<Image>()!.Sprite = Stage.Drawing.Art.Sprite(art), (0, 0), (0.01f, 1))
        .Track(static (node, size) => node.LocalScale = new Vector2(size), (0, 0.2f), (0.18f, 1.18f), (0.3f, 1), (0.7f, 1), (0.85f, 1.1f), (1, 1))
        .Track(static (node, angle) => node.LocalAngle = angle, (0, -20), (0.25f, 8), (0.4f, 0), (0.7f, 0), (0.82f, -9), (0.96f, 9), (1.1f, 0));
}
