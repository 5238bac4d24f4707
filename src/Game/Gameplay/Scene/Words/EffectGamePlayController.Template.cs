using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class EffectGamePlayController
{
    /// <param name="view">Travels with the camera.</param>
    /// <param name="words">The plain words, for runs that get no others.</param>
    public static EffectGamePlayController Build(Node view, PerfectControl? words)
    {
        var node = new Node("HitEffects", view);
        var flash = Art.Sprite("lanes/flash");
        Sprite aqua = PreparedPicture.Tinted(flash, Palette.Aqua), lilac = PreparedPicture.Tinted(flash, Palette.Lilac);
        return node.Add<EffectGamePlayController>(it =>
        {
            it.perfectModeABCurr = words;
            it.effectModel =
            [
                new("perfect_mode",
                [
                    HitWords.Build<EffectPerfect>(node, "words/perfect", withStreak: true),
                    HitWords.Build<EffectPerfect>(node, "words/perfect-1", withStreak: true),
                    HitWords.Build<EffectPerfect>(node, "words/perfect-2", withStreak: true),
                    HitWords.Build<EffectPerfect>(node, "words/perfect-3", withStreak: true),
                    HitWords.Build<EffectPerfect>(node, "words/perfect-4", withStreak: true),
                ]),
                new("cool_great_mode",
                [
                    HitWords.Build<EffectGreat>(node, "words/cool"),
                    HitWords.Build<EffectGreat>(node, "words/good"),
                    HitWords.Build<EffectGreat>(node, "words/great"),
                ]),
            ];
            it.effectEnterFever = HitWords.Build<EffectFever>(node, "words/fever", withStreak: true, hold: 0.9f);
            it.effectEnterFever.Node.LocalPosition = new Vector3(0, 4.7f, 0);
            it.effectFeverPerfect = HitWords.Build<EffectFever>(node, "words/perfect-4", withStreak: true);
            it.effectSaved = HitWords.Build<EffectGreat>(node, "words/saved");
            it.effectLands = [.. Enumerable.Range(0, GamePlayCore.MAX_LANE).Select(lane => Flash(node, lane, aqua, lilac))];
            BuildStars(it, new Node("Stars", node) { LocalPosition = new Vector3(0, 4.4f, 0) });
            BuildEndless(it, new Node("Endless", node) { LocalPosition = new Vector3(0, -0.4f, 0) });
        });
    }

    private static EffectLand Flash(Node parent, int lane, Sprite perfect, Sprite normal)
    {
        var flash = new Node($"Flash{lane}", parent).Add<EffectLand>();
        (flash.spritePerfect, flash.spriteNormal) = (perfect, normal);
        (flash.flashInDuration, flash.flashOutDuration) = (0.05f, 0.25f);
        flash.spriteRenderer = new Node("Light", flash.Node) { LocalPosition = new Vector3(0, perfect.Bounds.Height / 2, 0) }.Add<SpriteRenderer>(static it =>
        {
            it.Order = LaneOrder.Flash;
            it.Alpha = 0;
        });
        return flash;
    }

    /// <summary>The row that all stars share, and the one in which they pop up one by one.</summary>
    private static void BuildStars(EffectGamePlayController effects, Node place)
    {
        var row = effects.StarLocationControler = new Node("Row", place);
        var icons = new List<SpriteRenderer>();
        effects.starList = Icons("stars/star", row, 1.4f, icons);
        effects.crownList = Icons("stars/crown", row, 1.4f, icons);
        effects.animStarDisplay = row.Add<MotionPlayer>().AddMotion(new Motion("Jump")
            .Track(static (it, size) => it.LocalScale = new Vector2(size), (0, 0.4f), (0.14f, 1.3f), (0.24f, 1.15f), (1.5f, 1.15f), (1.8f, 0.9f))
            .Track((_, alpha) =>
            {
                foreach (var icon in icons) icon.Alpha = alpha;
            }, (0, 0), (0.1f, 1), (1.5f, 1), (1.8f, 0)));

        effects.starUI = new Node("Popping", place).Add<StarCrownUIShow>();
        effects.starUI.stars = Popping("stars/star", effects.starUI.Node);
        effects.starUI.crowns = Popping("stars/crown", effects.starUI.Node);
        effects.starUI.range = 1.3f;
    }

    private static Node[] Icons(string art, Node parent, float apart, List<SpriteRenderer> drawn) => [.. Enumerable.Range(0, 3).Select(i =>
    {
        var node = new Node($"{art}{i + 1}", parent) { LocalPosition = new Vector3((i - 1) * apart, 0, 0), IsOn = false };
        drawn.Add(node.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = LaneOrder.Veil + 15;
        }));
        return node;
    })];

    private static Node[] Popping(string art, Node parent) => [.. Enumerable.Range(0, 3).Select(i =>
    {
        var node = new Node($"{art}{i + 1}", parent) { IsOn = false };
        var body = new Node("Body", node);
        var picture = body.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = LaneOrder.Veil + 15;
        });
        node.Add<MotionPlayer>().AddMotion(HitWords.Spring(body, [picture], 1.4f));
        node.Add<PlaysWhenShown>();
        return node;
    })];

    /// <summary>The word for the third star, which the song's last notes bring, with one of ten praises below.</summary>
    private static void BuildEndless(EffectGamePlayController effects, Node place)
    {
        var body = new Node("Body", place) { IsOn = false };
        effects.endlessSprr = body.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("words/bravo");
            it.Order = LaneOrder.Veil + 16;
        });
        var plate = new Node("Plate", body) { LocalPosition = new Vector3(0, -1.15f, 0) }.AddPlate(new Vector2(7.6f, 0.72f), Palette.NightBlue, LaneOrder.Veil + 15);
        var praise = new Node("Praise", body) { LocalPosition = new Vector3(0, -1.15f, 0) }.Add<WorldText>(static it =>
        {
            it.Style = it.Style with { Size = 36, Weight = FontWeight.SemiBold };
            it.Order = LaneOrder.Veil + 16;
        });
        string[] praises = ["", .. Enumerable.Range(1, 10).Select(static i => Localization.Get($"Endless.Praise{i}"))];
        effects.stateUnlockEndlessMode = place.Add<VisualState>(it => it
            .States([.. Enumerable.Range(0, praises.Length).Select(static i => i.ToString())])
            .Set(text => praise.Text = text, praises));
        effects.endless = place.Add<MotionPlayer>().AddMotion(new Motion(HitWords.Show)
            .Track((_, size) => body.LocalScale = new Vector2(size), (0, 0.5f), (0.16f, 1.1f), (0.28f, 1), (3.3f, 1), (3.7f, 0.94f))
            .Track((_, alpha) =>
            {
                effects.endlessSprr.Alpha = praise.Alpha = alpha;
                plate.Alpha = 0.75f * alpha;
            }, (0, 0), (0.12f, 1), (3.3f, 1), (3.7f, 0)));
    }
}
