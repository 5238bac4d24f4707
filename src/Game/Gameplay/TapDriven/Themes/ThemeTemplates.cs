using System.Numerics;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The themes of the earlier engines by their names, each in one of the places that songs are played in today.</summary>
/// <remarks>A place brings what moves in it and comes with the stars; here stands only what the theme adds.</remarks>
internal static class ThemeTemplates
{
    public const string Folder = "ThemesActionPhase/";

    private const float ScreenWidth = 10.8f, ScreenHeight = 19.2f;
    private const int Lights = 4;

    [Template(Folder + "DEFAULT")]
    private static void BuildNormal(Node node) => Build<NormalActionPhaseThemes>(node, "default", theme =>
    {
        theme.bubbles = Rise(node, "Bubbles", "fx/bokeh", 3, Palette.Aqua);
        theme.winter = Fall(node, "Flakes", "fx/dot", 6, Palette.Ice);
        theme.snow = Fall(node, "Snow", "fx/dot", 9, Tint.White);
        theme.starFly = Fall(node, "Stars", "fx/spark", 2.5f, Palette.Gold);
        theme.starFly.Speed = new Between(5, 8);
    });

    [Template(Folder + "PIANO_THEMES")]
    private static void BuildPiano(Node node) => Build<PianoActionPhaseThemes>(node, "aurora", theme =>
    {
        theme.chim = Fall(node, "Feathers", "fx/shard", 1.5f, Palette.Ice).Node;
        theme.song = Rise(node, "Waves", "fx/ring", 1, Palette.Aqua).Node;
        theme.botbien = Rise(node, "Foam", "fx/bokeh", 5, Tint.White).Node;
    });

    [Template(Folder + "ROCK_THEMES")]
    private static void BuildRock(Node node) => Build<RockThemesActionThemes>(node, "rockconcert", theme => BuildConcert(node, theme));

    [Template(Folder + "ROCKCONCERT")]
    private static void BuildRockWithLights(Node node) => BuildWithLights<RockReskinThemesActionThemes>(node, "rockconcert", theme => BuildConcert(node, theme));

    [Template(Folder + "BLUE_SKY")]
    private static void BuildBlueSky(Node node) => Build<BlueSkyActionPhaseThemes>(node, "sunset", theme =>
    {
        (theme.effectLacay, theme.effectChim) = (Leaves(node), Fall(node, "Feathers", "fx/shard", 1.5f, Palette.Ice).Node);
        BringNotes(theme, nameof(BLUESKY_simple_note), nameof(BLUESKY_multi_note));
    });

    [Template(Folder + "BLUESKY")]
    private static void BuildBlueSkyWithLights(Node node) => BuildWithLights<BlueSkyReskinThemesActionThemes>(node, "sunset", theme =>
    {
        theme.chim = Fall(node, "Feathers", "fx/shard", 1.5f, Palette.Ice).Node;
        theme.botbien = Rise(node, "Foam", "fx/bokeh", 5, Tint.White).Node;
    });

    [Template(Folder + "VALLEY")]
    private static void BuildValley(Node node) => BuildWithLights<ValleyReskinThemesActionThemes>(node, "blossom", theme => theme.effectLacay = Leaves(node));

    [Template(Folder + "SUMMER")]
    private static void BuildSummer(Node node) => BuildWithLights<SummerReskinThemesActionThemes>(node, "summer", theme => (theme.colorClouds, theme.ball) = (Palette.RoseText, ThemeShows.Ball(node)));

    [Template(Folder + "WORLDCUP")]
    private static void BuildStadium(Node node) => BuildWithLights<WorldCupReskinThemesActionThemes>(node, "city", theme =>
    {
        theme.cloud1 = Rise(node, "Confetti", "fx/shard", 4, Palette.Gold).Node;
        theme.smoke1 = Rise(node, "Smoke", "fx/bokeh", 4, Palette.Lilac).Node;
        (theme.goal, theme.goalMotion) = ThemeShows.Goal(node);
    });

    [Template(Folder + "INDEPENDENCEDAY")]
    private static void BuildFireworks(Node node) => Build<IndependenceDayAPThemes>(node, "independenceday", theme => theme.planes = ThemeShows.Planes(node));

    [Template(Folder + "POPULAR")]
    private static void BuildPopular(Node node) => Build<PopularActionPhaseThemes>(node, "orbit", theme => BuildBlending(node, theme));

    [Template(Folder + "POPULAR_FADED")]
    private static void BuildPopularFaded(Node node) => Build<PopularFadedActionPhaseThemes>(node, "deep-sea", theme => BuildBlending(node, theme));

    private static void Build<T>(Node node, string place, Action<T> furnish) where T : ActionPhaseBGMainGameController, new()
    {
        var theme = node.Add<T>();
        furnish(theme);
        Load($"themes/{place}");

        void Load(string id) => new ThemeLoader(id).setComplete(loader =>
        {
            if (!node.IsDestroyed && loader.Object!(node).Get<PaintedStage>() is { } drawn) theme.Enter(drawn);
        }).setError(_ => Load(CosmeticController.ID_BG_DEFAULT)).StartLoad();
    }

    /// <summary>The notes are gone when they are tapped, and leave a light under the finger.</summary>
    private static void BuildWithLights<T>(Node node, string place, Action<T> furnish) where T : IndipendentEffectActionThemes, new() => Build<T>(node, place, theme =>
    {
        theme.effectTouch = BuildLights(node);
        BringNotes(theme, nameof(POPULAR_simple_note), nameof(POPULAR_multi_note));
        furnish(theme);
    });

    private static void BuildConcert(Node node, RockThemesActionThemes theme)
    {
        theme.fireUp = Rise(node, "Fire", "fx/spark", 6, Palette.Gold).Node;
        theme.musicNote1 = Rise(node, "Notes", "fx/note", 1.5f, Palette.Lilac).Node;
        theme.musicNote2 = Rise(node, "MoreNotes", "fx/notes", 1, Palette.Aqua).Node;
    }

    private static void BuildBlending(Node node, PopularActionPhaseThemes theme)
    {
        theme.effectTouch = BuildLights(node);
        BringNotes(theme, nameof(POPULAR_simple_note), nameof(POPULAR_multi_note));
        theme.blurs = [node.Picture("Blur", "ui/dim", LaneOrder.Lanes - 1)];
        theme.blurs[0].Alpha = 0;
        theme.effectsPhase = [new Node("Calm", node), Rise(node, "First", "fx/bokeh", 3, Palette.Lilac).Node, Fall(node, "Second", "fx/spark", 3, Palette.Aqua).Node];
    }

    private static EffectTouchPopularController BuildLights(Node node) => new Node("Lights", node).Add<EffectTouchPopularController>(lights =>
    {
        for (var i = 0; i < Lights; i++)
        {
            lights.effectSimpleNotes.Add(Light("fx/hit"));
            lights.effectMultiNotes.Add(Light("fx/glow"));
        }

        Node Light(string art)
        {
            var light = lights.Node.Picture("Light", art, LaneOrder.Hits);
            (light.Blend, light.Node.IsOn) = (Blend.Additive, false);
            return light.Node;
        }
    });

    private static void BringNotes(ActionPhaseBGMainGameController theme, params string[] templates)
    {
        theme.notes = [.. templates.Select(static name => Templates.Create(name).Get<NoteBase>()!)];
        theme.noteStart = theme.notes[0].onNoteSimple;
    }

    private static Node Leaves(Node node) => Fall(node, "Leaves", "fx/shard", 3, Palette.Mint).Node;

    private static Particles Rise(Node theme, string name, string art, float rate, Tint colour) => Drift(theme, name, art, -1, rate, colour);

    private static Particles Fall(Node theme, string name, string art, float rate, Tint colour) => Drift(theme, name, art, 1, rate, colour);

    /// <summary>Few and pale, so that nobody takes them for something to play. They come with a star.</summary>
    private static Particles Drift(Node theme, string name, string art, int from, float rate, Tint colour) =>
        new Node(name, theme) { LocalPosition = new Vector3(0, from * ScreenHeight / 2, 0), IsOn = false }.Add<Particles>(it =>
        {
            it.Sprite = Art.Sprite(art);
            (it.Blend, it.Order, it.IsLocal) = (Blend.Additive, LaneOrder.Lanes, true);
            (it.Loops, it.Rate, it.Limit) = (true, rate, 100);
            it.Shape = ParticleShape.Box(ScreenWidth, 0.5f) with { Direction = -90 * from, Spread = 20 };
            (it.Speed, it.Lifetime, it.Size) = (new Between(1.2f, 2.4f), new Between(7, 10), new Between(0.1f, 0.3f));
            it.Colour = colour;
            it.AlphaOverLife = new Curve((0, 0), (0.1f, 0.5f), (0.8f, 0.35f), (1, 0));
        });
}
