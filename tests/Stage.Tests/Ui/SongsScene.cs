using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Stage.Tests.Ui;

/// <summary>A screen with a list of 10,000 songs in many scripts, tabs, and a dimmed layer that leaves one button free.</summary>
public static class SongsScene
{
    private static readonly Tint ink = Tint.FromRgb(0xf4f2ff);
    private static readonly Tint quiet = Tint.FromRgb(0x9d97c4);
    private static readonly Tint accent = Tint.FromRgb(0xff5fa2);
    private static readonly Tint card = Tint.FromRgb(0x2a2358);

    private static readonly TextStyle heading = new() { Size = 72, Weight = FontWeight.Bold };
    private static readonly TextStyle title = new() { Size = 42, Weight = FontWeight.SemiBold, Rise = TextRise.Bottom, Wrap = false };
    private static readonly TextStyle detail = new() { Size = 30, Rise = TextRise.Top, Wrap = false };
    private static readonly TextStyle action = new() { Size = 36, Weight = FontWeight.SemiBold, Align = TextAlign.Center, Rise = TextRise.Middle };

    private static readonly string[] songs =
    [
        "Clair de Lune", "달빛 아래의 <color=#ffc04a>왈츠</color>", "चाँदनी रात का <b>गीत</b>", "أغنية <color=#7ee0c0>ضوء القمر</color>", "Gymnopédie <size=30>No. 1</size>",
    ];

    private static readonly string[] composers = ["Claude Debussy", "프레데리크 쇼팽", "पारंपरिक", "تقليدي", "Erik Satie"];

    /// <summary>Titles that every machine draws alike, since only their letters are in the font that the game ships.</summary>
    private static readonly string[] latin = ["Clair de Lune", "Für <color=#ffc04a>Elise</color>", "Gymnopédie <size=30>No. 1</size>", "The <b>Entertainer</b>"];

    /// <param name="onlyLatin">For pictures that are compared; other scripts come from the system's fonts.</param>
    public static RecyclingList Build(Box screen, int count, Action<int> play, bool onlyLatin = false)
    {
        screen.With<Image>(image => image.Colour = Tint.FromRgb(0x171033));
        screen.AddBox("Title").FillTop(100, down: 96, left: 64, right: 64)
            .With<Label>(label => (label.Text, label.Style, label.Colour) = ("Songs <color=#ff5fa2>10,000</color>", heading, ink));

        var list = screen.AddBox("List").Fill(0, 260, 0, 230).With<RecyclingList>(list =>
        {
            list.Kind = new RowKind(176, BuildRow, (row, index) => Show(row, index, play, onlyLatin));
            list.Padding = new Border(48, 32, 48, 32);
            list.Spacing = new Vector2(24);
            list.Count = count;
        });

        var button = screen.AddBox("Shuffle").PlaceMiddle(Anchor.Bottom, 0, 150, 520, 124);
        button.With<Image>(image => (image.Colour, image.Radius) = (accent, 62));
        button.With<Button>();
        button.AddBox("Text").Fill().With<Label>(label => (label.Text, label.Style) = ("Play any song", action));
        return list;
    }

    public static Spotlight Dim(Canvas canvas, Node free)
    {
        var layer = canvas.Box.AddBox("Dim").Fill();
        layer.AddBox("Hint").PlaceMiddle(Anchor.Bottom, 0, free.Box().OnScreen.Top + 64, 800, 90)
            .With<Label>(label => (label.Text, label.Style) = ("Tap here to begin", action));
        return layer.With<Spotlight>(light => (light.Target, light.Radius) = (free.Box(), 80));
    }

    private static void BuildRow(Node row)
    {
        row.Box().With<Image>(image => (image.Colour, image.Radius) = (card, 32));
        row.AddBox("Cover").Place(Anchor.Left, 28, 0, 120, 120).With<Image>(image => image.Radius = 24);
        row.AddBox("Title").Fill(180, 86, 220, 20).With<Label>(label => (label.Style, label.Colour) = (title, ink));
        row.AddBox("Composer").Fill(180, 20, 220, 96).With<Label>(label => (label.Style, label.Colour) = (detail, quiet));
        var play = row.AddBox("Play").PlaceMiddle(Anchor.Right, -112, 0, 160, 84);
        play.With<Image>(image => (image.Colour, image.Radius) = (accent.WithAlpha(0.22f), 42));
        play.With<Button>().Clicked += () => row.Notify("play");
        play.AddBox("Text").Fill().With<Label>(label => (label.Text, label.Style, label.Colour) = ("Play", action, accent));
        row.Add<SongRow>();
    }

    private static void Show(Node row, int index, Action<int> play, bool onlyLatin)
    {
        row.Get<SongRow>()!.Play = () => play(index);
        row.Find("Title")!.Get<Label>()!.Text = onlyLatin ? latin[index % latin.Length] : songs[index % songs.Length];
        row.Find("Composer")!.Get<Label>()!.Text = $"{index + 1} · {(onlyLatin ? "Public domain" : composers[index % composers.Length])}";
        var hue = index * 0.7f;
        row.Find("Cover")!.Get<Image>()!.Colour = new Tint(0.6f + 0.3f * MathF.Sin(hue), 0.5f + 0.2f * MathF.Sin(hue + 2), 0.85f);
    }

    private sealed class SongRow : Component
    {
        public Action? Play { get; set; }

        protected override void Noticed(string notice, object? data)
        {
            if (notice == "play")
                Play?.Invoke();
        }
    }
}
