using System.Numerics;
using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>The lake at night, in one of its lights.</summary>
internal sealed class LakeMood(string name, string light, string other, string deep, string veil) : StageMood(light, other, deep, veil)
{
    public static readonly LakeMood[] All =
    [
        new("night", "#8C7BFF", "#3FC4FF", "#0A0D3A", "#15186A"), new("lagoon", "#4BE3C8", "#4C8DFF", "#03203A", "#063F66"),
        new("dusk", "#FF8FB0", "#FFA36B", "#210A40", "#401468"), new("aurora", "#C77BFF", "#54EBB5", "#15073C", "#2C106E"),
    ];

    private const int Horizon = 738;
    private static readonly Rect whole = new(0, 0, StageView.Width, StageView.Height);

    private readonly Sprite sky = Art.Sprite($"stage/{name}"), land = Art.Sprite($"stage/{name}-land");

    public override void Paint(Painter painter, int light)
    {
        var shine = light == StageView.Fever ? feverLight : Light;
        var other = light == StageView.Fever ? feverLight : OtherLight;
        var (near, far) = light switch { StageView.Calm => (0.34f, 0.2f), StageView.Near => (1f, 0.3f), StageView.Far => (0.26f, 0.95f), _ => (0.95f, 0.8f) };
        var nearPlace = new Vector2(light switch { StageView.Near => 400, StageView.Far => 590, _ => 500 }, light == StageView.Near ? 1420 : 1380);
        var farPlace = new Vector2(light switch { StageView.Near => 730, StageView.Far => 560, _ => 640 }, light == StageView.Far ? 1300 : 1250);

        painter.Sprite(sky, whole, Tint.White);
        painter.Blend = Blend.Additive;
        painter.Sprite(Art.Sprite("stage/stars"), Rect.Around(new Vector2(540, 1270), new Vector2(StageView.Width, 1300)), Tint.White.WithAlpha(light == StageView.Calm ? 0.65f : 1));
        painter.Sprite(Art.Sprite("stage/aurora-2"), Rect.Around(farPlace, new Vector2(1400, 1040)), other.WithAlpha(far));
        painter.Sprite(Art.Sprite("stage/aurora-1"), Rect.Around(nearPlace, new Vector2(1400, 1040)), shine.WithAlpha(near));
        // A glow from behind the mountains.
        painter.Sprite(Art.Sprite("fx/glow"), Rect.Around(new Vector2(nearPlace.X, Horizon + 240), new Vector2(1500, 760)), shine.WithAlpha(0.5f * near));
        painter.Sprite(Art.Sprite("fx/glow"), Rect.Around(new Vector2(farPlace.X + 200, Horizon + 260), new Vector2(1200, 700)), other.WithAlpha(0.45f * far));
        painter.Blend = Blend.Normal;
        painter.Sprite(land, Rect.Around(new Vector2(540, 994), new Vector2(1200, 560)), Tint.White);
        // The lake gives the light back.
        painter.Blend = Blend.Additive;
        painter.Transform = new Matrix3x2(1, 0, 0, -0.42f, 0, Horizon * 1.42f);
        painter.PushClip(new Rect(0, Horizon, StageView.Width, StageView.Height));
        painter.Sprite(Art.Sprite("stage/aurora-1"), Rect.Around(new Vector2(nearPlace.X, 1180), new Vector2(1400, 900)), shine.WithAlpha(0.5f * near));
        painter.PopClip();
        painter.Transform = Matrix3x2.Identity;
        if (light == StageView.Fever) painter.Sprite(Art.Sprite("stage/beams"), whole, shine.WithAlpha(0.4f));
    }
}
