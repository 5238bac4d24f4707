using System.Numerics;
using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>A place in one of its moods, painted from the layers that its bundle describes.</summary>
internal sealed class DrawnMood : StageMood
{
    private readonly LookArt files;
    private readonly IReadOnlyDictionary<string, string> colours;
    private readonly LayerData[] layers;
    private Sprite?[] drawn = [];

    public DrawnMood(LookArt files, SceneData scene, int index)
        : base(scene.moods[index].light, scene.moods[index].other, scene.moods[index].deep, scene.moods[index].veil)
    {
        (this.files, colours) = (files, scene.moods[index].colours);
        layers = [.. scene.layers.Where(layer => layer.moods is not { } only || only.Contains(index))];
        // Found out while there is still time for another place.
        if (layers.Length == 0) throw new InvalidDataException("A place needs at least one layer in each mood.");
        if (Array.Find(layers, layer => !files.Has(layer.art)) is { } missing) throw new InvalidDataException($"The drawing {missing.art} is missing.");
    }

    public override Task Prepare()
    {
        drawn = new Sprite[layers.Length];
        return Task.Run(() => Parallel.For(0, layers.Length, i => drawn[i] = Draw(layers[i])));
    }

    public override void Release()
    {
        for (var i = 0; i < drawn.Length; i++)
            if (!IsShared(layers[i])) drawn[i]?.Picture.Dispose();
        drawn = [];
    }

    public override void Paint(Painter painter, int light)
    {
        for (var i = 0; i < drawn.Length; i++)
        {
            var layer = layers[i];
            var alpha = layer.alpha[Math.Min(light, layer.alpha.Length - 1)];
            if (alpha <= 0 || drawn[i] is not { } art) continue;
            var tint = layer.tint.Length == 0 ? Tint.White : light == StageView.Fever ? feverLight : layer.tint == "other" ? OtherLight : Light;
            painter.Blend = layer.add ? Blend.Additive : Blend.Normal;
            painter.Sprite(art, Rect.Around(new Vector2(layer.at[0], layer.at[1]), new Vector2(layer.size[0], layer.size[1])), tint.WithAlpha(alpha));
        }
        if (light != StageView.Fever) return;
        painter.Blend = Blend.Additive;
        painter.Sprite(Art.Sprite("stage/beams"), new Rect(0, 0, StageView.Width, StageView.Height), feverLight.WithAlpha(0.35f));
    }

    /// <summary>The game's own drawings are kept by the game.</summary>
    private static bool IsShared(LayerData layer) => layer.art.Contains('/');

    private Sprite Draw(LayerData layer) =>
        IsShared(layer) ? files.Sprite(layer.art) : new Sprite(files.Draw(layer.art, colours, layer.size[0], layer.size[1]));
}
