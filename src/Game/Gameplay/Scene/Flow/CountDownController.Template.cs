using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

public partial class CountDownController
{
    private const float Step = 0.8f, Length = 3 * Step + 0.7f;

    private static readonly string[] numbers = ["digits/3", "digits/2", "digits/1", "words/go"];

    [Template(nameof(CountDownController))]
    private static void Build(Node node) => node.Add<CountDownController>(counting =>
    {
        var page = node.Box().Fill();
        page.AddBox("Dim").Fill().AddArt("ui/dim", Tint.White.WithAlpha(0.75f)).IsTarget = true;
        var centred = TypeScale.Text with { Align = TextAlign.Center, Wrap = false, SmallestSize = TypeScale.Smallest };
        counting.lbSong = page.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 520, 960, 96).AddLabel("", centred with { Size = 64, SmallestSize = 32 });
        counting.lbAuthor = page.AddBox("Artist").PlaceMiddle(Anchor.Middle, 0, 440, 900, 52).AddLabel("", centred, Palette.QuietText);
        counting.lbDifficulty = page.AddBox("Difficulty").PlaceMiddle(Anchor.Middle, 0, 374, 900, 52).AddLabel("", centred, Palette.Aqua);

        var place = page.AddBox("Numbers").PlaceMiddle(Anchor.Middle, 0, 60, 100, 100);
        place.AddBox("Light").PlaceMiddle(Anchor.Middle, 0, 0, 900, 900).AddArt("fx/glow", Palette.Azure.WithAlpha(0.55f));
        var motion = new Motion(CountDown, Length);
        for (var i = 0; i < numbers.Length; i++)
        {
            var box = place.AddBox(numbers[i]);
            var picture = box.AddArt(numbers[i]);
            var size = picture.PreferredSize * (i < 3 ? 2.6f : 1.4f);
            box.PlaceMiddle(Anchor.Middle, 0, 0, size.X, size.Y);
            AddBeat(motion, picture, i * Step);
        }
        counting.animation = node.Add<MotionPlayer>(player => player.AddMotion(motion.Event(Length, Completed)).IsRealTime = true);
        node.IsOn = false;
    });

    protected override void Created() => animation.Passed += passed =>
    {
        if (passed == Completed) AnimationComplete();
    };

    /// <summary>One number: it lands, stays for a moment and flies past.</summary>
    private static void AddBeat(Motion motion, Image picture, float at) => motion
        .Track((_, alpha) => picture.Alpha = alpha, (0, 0), (at + 0.001f, 0), (at + 0.12f, 1), (at + 0.5f, 1), (at + 0.7f, 0))
        .Track((_, scale) => picture.Node.LocalScale = new Vector2(scale), (0, 1.5f), (at + 0.001f, 1.5f), (at + 0.2f, 1), (at + 0.5f, 1), (at + 0.7f, 0.8f));
}
