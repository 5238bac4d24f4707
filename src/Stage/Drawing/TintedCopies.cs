using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A picture in the few colours that it is shown in again and again, so that the processor need not mix them in every frame.</summary>
sealed class TintedCopies(SKImage original) : IDisposable
{
    /// <summary>A colour that changes all the time would fill the memory with copies.</summary>
    private const int WorthAfter = 20;

    /// <summary>Questions until a copy that none of them was for makes room.</summary>
    private const int Patience = 2000;

    /// <summary>Pixels that are coloured without holding up the frame; larger pictures are coloured aside.</summary>
    private const int AtOnce = 256 * 256;

    /// <summary>Pixels that are worth their memory.</summary>
    private const int Largest = 1024 * 1024;

    /// <summary>Counts the frames: what gets ready in the middle of one is shown from the next on, so that all of a frame looks alike.</summary>
    internal static int Frame { get; set; }

    /// <summary>Sparks come in many colours.</summary>
    private readonly Slot[] slots = new Slot[original.Width * original.Height <= 128 * 128 ? 16 : 3];
    private int asked;

    private struct Slot
    {
        internal uint Colour;
        internal bool IsLight;
        internal int Uses, Last, From;
        internal Task<IDisposable>? Copy;
    }

    /// <summary>Null until the colour has proved to last.</summary>
    internal IDisposable? Find(uint colour, bool isLight)
    {
        if (original.Width * original.Height > Largest) return null;
        asked++;
        ref var oldest = ref slots[0];
        foreach (ref var it in slots.AsSpan())
        {
            if (it.Last < oldest.Last) oldest = ref it;
            if (it.Colour != colour || it.IsLight != isLight) continue;
            it.Last = asked;
            if (it.Copy == null && ++it.Uses >= WorthAfter) it.Copy = Copy(colour, isLight);
            if (Ready(it.Copy) is not { } copy) return null;
            if (it.From == 0) it.From = Frame + 1;
            return it.From <= Frame ? copy : null;
        }
        if (oldest.Copy != null && asked - oldest.Last < Patience) return null;
        Ready(oldest.Copy)?.Dispose();
        oldest = new Slot { Colour = colour, IsLight = isLight, Uses = 1, Last = asked };
        return null;
    }

    public void Dispose()
    {
        foreach (var it in slots) Ready(it.Copy)?.Dispose();
    }

    private static IDisposable? Ready(Task<IDisposable>? copy) => copy is { IsCompletedSuccessfully: true } ? copy.Result : null;

    private Task<IDisposable> Copy(uint colour, bool isLight)
    {
        var info = Picture.Info(original.Width, original.Height);
        // It keeps the pixels, whatever becomes of the original meanwhile.
        var pixels = original.ToShader();
        return info.Width * info.Height > AtOnce && Art.IsRedrawnAside
            ? Task.Run(() => Coloured(pixels, info, colour, isLight))
            : Task.FromResult(Coloured(pixels, info, colour, isLight));
    }

    private static IDisposable Coloured(SKShader pixels, SKImageInfo info, uint colour, bool isLight)
    {
        using var surface = SKSurface.Create(info);
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { Shader = pixels, ColorFilter = filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawPaint(paint);
        pixels.Dispose();
        return isLight ? new Light(surface) : surface.Snapshot();
    }
}
