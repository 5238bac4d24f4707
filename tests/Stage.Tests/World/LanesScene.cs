using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Stage.Tests.World;

/// <summary>Four lanes with 18 falling tiles, 300 sparks and a text: the world half of the busiest scene there is.</summary>
public static class LanesScene
{
    private const string Tile =
        """
        <svg xmlns="http://www.w3.org/2000/svg" width="250" height="320" data-border="44 44 44 44" data-pivot="0.5 0">
          <defs><linearGradient id="face" x2="0" y2="1"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#c9d4ff"/></linearGradient></defs>
          <rect width="250" height="320" rx="36" fill="url(#face)"/><rect x="14" y="14" width="222" height="292" rx="24" fill="#fff" fill-opacity="0.5"/>
        </svg>
        """;

    private const string Spark =
        """
        <svg xmlns="http://www.w3.org/2000/svg" width="64" height="64">
          <defs><radialGradient id="glow"><stop offset="0" stop-color="#fff"/><stop offset="0.3" stop-color="#fff" stop-opacity="0.7"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>
          <circle cx="32" cy="32" r="32" fill="url(#glow)"/>
        </svg>
        """;

    private const string Night =
        """
        <svg xmlns="http://www.w3.org/2000/svg" width="108" height="192" data-pixels-per-unit="10">
          <defs><linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#2b1250"/><stop offset="1" stop-color="#07203f"/></linearGradient></defs>
          <rect width="108" height="192" fill="url(#sky)"/>
        </svg>
        """;

    /// <summary>Builds it and returns the node that scrolls the tiles; move it down to play.</summary>
    public static Node Build(Scene scene, string words)
    {
        Art.Define("test/tile", Tile);
        Art.Define("test/spark", Spark);
        Art.Define("test/night", Night);

        scene.Add("Camera").Add<Camera2D>(camera => camera.ClearColour = Tint.Black);
        scene.Add("Night").Add<SpriteRenderer>(sky => (sky.Sprite, sky.Layer) = (Art.Sprite("test/night"), "Background"));
        for (var line = 1; line < 4; line++)
        {
            var node = scene.Add("Line");
            node.Add<Ribbon>(ribbon =>
            {
                ribbon.SetPoints([new Vector2(0, -9.6f), new Vector2(0, 9.6f)]);
                (ribbon.StartWidth, ribbon.EndWidth) = (0.03f, 0.03f);
                ribbon.EndColour = Tint.White.WithAlpha(0.1f);
            });
            node.LocalPosition = new Vector3(-5.4f + line * 2.7f, 0, 0);
        }

        var lanes = scene.Add("Lanes");
        for (var i = 0; i < 18; i++) AddTile(lanes, i);
        AddSparks(scene);
        var panel = scene.Add("Panel");
        panel.LocalPosition = new Vector3(0, 6.4f, 0);
        panel.Add<SpriteRenderer>(back =>
        {
            (back.Sprite, back.Mode, back.Size) = (Art.Sprite("test/tile"), SpriteMode.Sliced, new Vector2(10, 4));
            (back.Colour, back.Order) = (Tint.Parse("#1c1440e6"), 19);
        });
        var label = new Node("Words", panel) { LocalPosition = new Vector3(0, 2, 0) };
        label.Add<WorldText>(text =>
        {
            text.Text = words;
            text.Order = 20;
            text.Size = new Vector2(9, 3.6f);
            text.Style = text.Style with { Size = 64, Weight = FontWeight.SemiBold, Wrap = true };
        });
        return lanes;
    }

    private static void AddTile(Node lanes, int index)
    {
        var isLong = index % 5 == 4;
        var tile = new Node("Tile" + index) { LocalPosition = new Vector3(-4.05f + index * 7 % 4 * 2.7f, -9 + index * 1.15f, 0) };
        tile.Add<SpriteRenderer>(body =>
        {
            body.Sprite = Art.Sprite("test/tile");
            body.Mode = SpriteMode.Sliced;
            body.Size = new Vector2(2.5f, isLong ? 5 : 2.2f);
            if (!isLong) return;
            body.Material = new Material(Material.SpriteGradient);
            body.Material.SetColour("_TopColor", Tint.Parse("#ff5fc8"));
            body.Material.SetColour("_BottomColor", Tint.Parse("#42e0ff"));
        });
        tile.Add<BoxCollider>().Size = new Vector2(2.5f, 2.2f);
        tile.SetParent(lanes);
    }

    private static void AddSparks(Scene scene)
    {
        var node = scene.Add("Sparks");
        node.LocalPosition = new Vector3(-1.35f, -4, 0);
        node.Add<Particles>(sparks =>
        {
            sparks.Sprite = Art.Sprite("test/spark");
            (sparks.Blend, sparks.Order, sparks.Seed) = (Blend.Additive, 10, 7);
            (sparks.Limit, sparks.Loops, sparks.Bursts) = (300, true, [new ParticleBurst(0, 300)]);
            (sparks.Speed, sparks.Lifetime, sparks.Size) = (new Between(1, 5), new Between(0.8f, 1), new Between(0.15f, 0.5f));
            (sparks.Colour, sparks.OtherColour) = (Tint.Parse("#ffc04a"), Tint.Parse("#ff58b0"));
            sparks.Gravity = new Vector2(0, -4);
            sparks.AlphaOverLife = new Curve((0, 1), (0.6f, 0.8f), (1, 0));
        });
    }
}
