using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Sound;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class TutorialInGameManager
{
    private static readonly string[] words = ["words/cool", "words/good", "words/great", "words/perfect"];

    [Template(nameof(TutorialInGameManager))]
    private static void Build(Node node) => node.Add<TutorialInGameManager>(lesson =>
    {
        lesson.tapArea = Picture(new Node("Area", node), "tiles/short", LaneOrder.Tiles - 2);
        lesson.tapArea.Colour = Palette.Aqua.WithAlpha(0.25f);
        lesson.tileTur = new Node("Tile", node).Add<TileTutorial>();
        lesson.tileTur.sprite = Picture(new Node("Sprite", lesson.tileTur.Node), "tiles/short", LaneOrder.Tiles);
        var area = lesson.tileTur.sprite.Add<BoxCollider>();
        (area.Size, area.Offset) = (lesson.tileTur.sprite.Size, lesson.tileTur.sprite.LocalBounds.Center);
        lesson.arrow = new Node("Arrow", node) { IsOn = false };
        HandsInWorld.Add(lesson.arrow);

        var canvas = new Node("Words", node).Add<Canvas>(it =>
            (it.Place, it.Reference, it.Order) = (CanvasPlace.World, new Vector2(1080, 300), LaneOrder.Veil + 60));
        lesson.tileHuman = canvas.Node.AddBox("Hit").PlaceMiddle(Anchor.Middle, 0, 200, 560, 110).AddArt(words[0]);
        lesson.tileHuman.PreserveAspect = true;
        lesson.tileHuman.Alpha = 0;
        lesson.stateSprite = [.. words.Select(Art.Sprite)];
        lesson.stateObj = [.. words.Select(word => canvas.Node.AddBox(word).Node)];

        lesson.clips = [null, null, null, null, SoundBank.Get("missNote"), SoundBank.Get("tutorialTile")];
        lesson.au = node.Add<AudioSource>();
        lesson.anim = node.Add<MotionPlayer>(player => player.IsRealTime = true)
            .AddMotion(new Motion("Falls").Track((_, alpha) => lesson.tileHuman.Alpha = alpha, (0, 0), (0.1f, 0)))
            .AddMotion(new Motion("Hit").Event(0, "Hint").Track((_, alpha) => lesson.tileHuman.Alpha = alpha, (0, 0), (0.12f, 1), (0.9f, 1), (1.2f, 0)))
            .OnTrigger("phase1", "Falls").OnTrigger("phaseHide", "Hit");
        node.IsOn = false;
    });

    protected override void Created() => anim.Passed += _ => ChangeHint();

    private static SpriteRenderer Picture(Node node, string art, int order) =>
        node.Add<SpriteRenderer>(it => (it.Sprite, it.Order) = (Art.Sprite(art), order));
}
