using System.Diagnostics;
using System.Numerics;
using SkiaSharp;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Tests.World;

namespace Bench;

/// <summary>The busiest frame of play against the same pictures drawn by Skia alone, and what each frame leaves to the collector.</summary>
static class FrameBench
{
    private const int Width = 540, Height = 960, Frames = 600;

    /// <summary>Milliseconds of our frame and of the bare one, and bytes allocated a frame.</summary>
    public static (double Ours, double Bare, double Bytes) Run()
    {
        using var stage = new TestStage();
        using var display = Display.InMemory(Width, Height);
        Screen.Open(display);
        var lanes = LanesScene.Build(stage.Scene, "Perfect!");
        using var bare = new BareFrame(Width, Height);

        // Turns are taken, so that a busy machine slows both alike.
        double ours = 0, theirs = 0;
        long bytes = 0;
        for (var i = -60; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            lanes.LocalPosition = new Vector3(0, -i % 60 * 0.02f, 0);
            stage.Frames();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            var middle = Stopwatch.GetTimestamp();
            bare.Draw(-i % 60 * 0.02f);
            if (i < 0) continue;
            bytes += allocated;
            ours += Stopwatch.GetElapsedTime(start, middle).TotalMilliseconds;
            theirs += Stopwatch.GetElapsedTime(middle).TotalMilliseconds;
        }
        Screen.Close();
        return (ours / Frames, theirs / Frames, bytes / (double)Frames);
    }

    /// <summary>What <see cref="LanesScene"/> shows, as a program without nodes would draw it.</summary>
    private sealed class BareFrame : IDisposable
    {
        private readonly SKSurface surface;
        private readonly SKImage tile, spark, night;
        private readonly SKPaint paint = new(), additive = new() { BlendMode = SKBlendMode.Plus };
        private readonly SKTextBlob words;
        private readonly SKRect[] sources = new SKRect[300];
        private readonly SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[300];
        private readonly SKColor[] colours = new SKColor[300];

        public BareFrame(int width, int height)
        {
            surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
            tile = Read("test/tile");
            spark = Read("test/spark");
            night = Read("test/night");
            words = SKTextBlob.Create("Perfect!", new SKFont(SKTypeface.Default, 32))!;
            var random = new Random(7);
            for (var i = 0; i < 300; i++)
            {
                sources[i] = new SKRect(0, 0, spark.Width, spark.Height);
                places[i] = SKRotationScaleMatrix.Create((0.15f + random.NextSingle() * 0.35f) * 50 / 32, 0,
                    200 + random.Next(-60, 60), 680 + random.Next(-60, 60), 0, 0);
                colours[i] = new SKColor(255, 160, (byte)random.Next(80, 180), 220);
            }
        }

        public void Draw(float offset)
        {
            var canvas = surface.Canvas;
            canvas.Clear(SKColors.Black);
            canvas.DrawImage(night, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
            paint.Color = SKColors.White.WithAlpha(128);
            for (var line = 1; line < 4; line++) canvas.DrawRect(line * Width / 4f, 0, 2, Height, paint);
            paint.Color = SKColors.White;
            int[] columns = [22, tile.Width - 22], rows = [22, tile.Height - 22];
            for (var i = 0; i < 18; i++)
            {
                var isLong = i % 5 == 4;
                var bottom = Height - (0.6f + i * 1.15f + offset) * 50;
                var area = new SKRect(5 + i * 7 % 4 * 135, bottom - (isLong ? 250 : 110), 130 + i * 7 % 4 * 135, bottom);
                if (isLong) DrawGradient(canvas, area);
                else canvas.DrawImageLattice(tile, columns, rows, area, SKFilterMode.Linear, paint);
            }
            canvas.DrawAtlas(spark, sources, places, colours, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), additive);
            using var dark = SKColorFilter.CreateBlendMode(new SKColor(28, 20, 64), SKBlendMode.Modulate);
            paint.ColorFilter = dark;
            paint.Color = SKColors.White.WithAlpha(230);
            canvas.DrawImageLattice(tile, columns, rows, new SKRect(20, -40, 520, 160), SKFilterMode.Linear, paint);
            paint.ColorFilter = null;
            paint.Color = SKColors.White;
            canvas.DrawText(words, 200, 70, paint);
        }

        private void DrawGradient(SKCanvas canvas, SKRect area)
        {
            using var shader = tile.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            paint.Shader = shader;
            float[] x = [area.Left, area.Left + 22, area.Right - 22, area.Right], y = [area.Top, area.Top + 22, area.Bottom - 22, area.Bottom];
            float[] u = [0, 22, tile.Width - 22, tile.Width], v = [0, 22, tile.Height - 22, tile.Height];
            var points = new SKPoint[16];
            var pixels = new SKPoint[16];
            var shades = new SKColor[16];
            var corners = new List<ushort>();
            for (var i = 0; i < 16; i++)
            {
                points[i] = new SKPoint(x[i % 4], y[i / 4]);
                pixels[i] = new SKPoint(u[i % 4], v[i / 4]);
                shades[i] = i < 8 ? new SKColor(255, 95, 200) : new SKColor(66, 224, 255);
                if (i % 4 == 3 || i > 11) continue;
                corners.AddRange([(ushort)i, (ushort)(i + 1), (ushort)(i + 4), (ushort)(i + 1), (ushort)(i + 4), (ushort)(i + 5)]);
            }
            canvas.DrawVertices(SKVertexMode.Triangles, points, pixels, shades, SKBlendMode.Modulate, corners.ToArray(), paint);
            paint.Shader = null;
        }

        private static SKImage Read(string name) => SKImage.FromEncodedData(Art.Sprite(name).Picture.EncodePng()).ToRasterImage(true);

        public void Dispose()
        {
            surface.Dispose();
            paint.Dispose();
            additive.Dispose();
            words.Dispose();
        }
    }
}
