using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

// Notes what each call draws and where, without looking at a pixel: the next frame is then drawn only where it differs.
public sealed unsafe partial class Painter
{
    /// <summary>Pixels that soft edges, margins and letters may reach beyond the area they are given.</summary>
    private const int Reach = 3;

    /// <summary>Sprites of one drawing that are worth an area each.</summary>
    private const int Few = 48;

    /// <summary>Takes clips and matrices like any other and draws nothing.</summary>
    private readonly SKNoDrawCanvas blind = new(1, 1);

    private Marks? marks;

    /// <summary>Set when only what touches them is drawn.</summary>
    private Patches? parts;

    /// <summary>Notes are taken and nothing is drawn.</summary>
    private bool isLooking;

    /// <summary>Stands for what the call at hand was told: another place or picture gives another number.</summary>
    private ulong look;

    private Scope scope;
    private Scope[] scopes = new Scope[16];

    /// <summary>The clips and layers around what is drawn.</summary>
    /// <param name="Room">The pixels that it can touch.</param>
    /// <param name="TakesLight">It is drawn on the display itself, through clips with straight edges only: see <see cref="Shine"/>.</param>
    private readonly record struct Scope(ulong Look, PixelArea Room, bool IsLayer, bool TakesLight);

    /// <summary>Notes plain values and spans of them, never a tuple: that may have gaps, whose bytes hold anything.</summary>
    /// <param name="call">Its own line stands for the kind of call.</param>
    private void Note<T>(in T value, [CallerLineNumber] int call = 0) where T : unmanaged =>
        Note(MemoryMarshal.CreateReadOnlySpan(in value, 1), call);

    private void Note<T>(ReadOnlySpan<T> values, [CallerLineNumber] int call = 0) where T : unmanaged
    {
        if (marks == null) return;
        var bytes = MemoryMarshal.AsBytes(values);
        var mixed = Mixed(look, (ulong)call << 32 | (uint)bytes.Length);
        foreach (var part in MemoryMarshal.Cast<byte, ulong>(bytes)) mixed = Mixed(mixed, part);
        foreach (var part in bytes[(bytes.Length & ~7)..]) mixed = Mixed(mixed, part);
        look = mixed;
    }

    private void Note(Sprite sprite)
    {
        Note(sprite.Picture.Number);
        Note(sprite.Area);
        Note(sprite.Border);
    }

    /// <summary>Notes what the paint adds to all that is drawn with it.</summary>
    private void NoteInk() => Note([filter, (uint)ink, (uint)Blend]);

    /// <summary>Notes the last that there is to know of a call, and the area that it draws on.</summary>
    /// <returns>Whether it is to be drawn.</returns>
    private bool Mark<T>(in Rect area, in T value, [CallerLineNumber] int call = 0) where T : unmanaged =>
        Mark(area, MemoryMarshal.CreateReadOnlySpan(in value, 1), call);

    private bool Mark(in Rect area, ReadOnlySpan<float> values, [CallerLineNumber] int call = 0) => Mark<float>(area, values, call);

    private bool Mark<T>(in Rect area, ReadOnlySpan<T> values, int call) where T : unmanaged
    {
        if (marks == null) return parts == null || parts.Touch(PixelsOf(area));
        Note(area);
        Note(total);
        NoteInk();
        Note(values, call);
        marks.Add(Mixed(look, scope.Look), PixelsOf(area));
        look = 0;
        return !isLooking;
    }

    /// <summary>As <see cref="Mark{T}"/>, for each of a few sprites: snow that drifts over a screen leaves most of it as it is.</summary>
    private bool Mark(ReadOnlySpan<Placement> placements, float reach, in Rect around)
    {
        if (placements.Length > Few)
        {
            Note(placements);
            return Mark(around, 0);
        }
        var common = look;
        var isDrawn = false;
        foreach (ref readonly var place in placements)
        {
            look = common;
            isDrawn |= Mark(Rect.Around(place.Center, new Vector2(2 * reach * MathF.Abs(place.Scale))), place);
        }
        return isDrawn;
    }

    /// <summary>As <see cref="Mark{T}"/>, for what fills everything inside the clip.</summary>
    private bool MarkAll<T>(in T value, [CallerLineNumber] int call = 0) where T : unmanaged
    {
        if (marks == null) return parts == null || parts.Touch(scope.Room);
        Note(value, call);
        marks.Add(Mixed(look, scope.Look), scope.Room);
        look = 0;
        return !isLooking;
    }

    /// <summary>As <see cref="Mark{T}"/>, for letters grown by <paramref name="width"/>.</summary>
    private bool Mark(in TextLayout.Piece letters, float left, float top, float width)
    {
        var around = letters.Bounds;
        Note(letters.Number);
        return Mark(new Rect(left + around.Left, top - around.Bottom, around.Width, around.Height).Grown(width), [left, top, width]);
    }

    /// <summary>What follows is drawn through a clip.</summary>
    /// <param name="isSoft">Its edge is smoothed.</param>
    private void Enter<T>(in Rect area, in T value, bool cutsAround, bool isSoft, [CallerLineNumber] int call = 0) where T : unmanaged
    {
        Note(area);
        Note(total);
        Note(value, call);
        Enter(new Scope(Mixed(look, scope.Look), cutsAround ? PixelsOf(area) : scope.Room, false, scope.TakesLight && !isSoft));
    }

    /// <summary>
    /// What follows is gathered in a layer. Its start and its end each count as something drawn on all of it, so that
    /// nothing can change places with its neighbours unnoticed.
    /// </summary>
    private void EnterLayer<T>(in PixelArea area, in T value, [CallerLineNumber] int call = 0) where T : unmanaged
    {
        Note(area, call);
        Note(value, call);
        var inside = Mixed(look, scope.Look);
        marks?.Add(inside, area);
        Enter(new Scope(inside, area, true, false));
    }

    private void Enter(in Scope inner)
    {
        if (depth == scopes.Length) Array.Resize(ref scopes, depth * 2);
        scopes[depth++] = scope;
        scope = inner;
        look = 0;
    }

    private void Leave()
    {
        if (scope.IsLayer) marks?.Add(~scope.Look, scope.Room);
        scope = scopes[--depth];
        look = 0;
    }

    /// <summary>The display's pixels that something may touch which is drawn on an area.</summary>
    private PixelArea PixelsOf(in Rect area)
    {
        var seen = area.Through(total);
        var room = scope.Room;
        // Compared as they are: far outside, whole numbers would run over.
        return PixelArea.Between(
            (int)MathF.Max(room.Left, MathF.Floor(seen.Left) - Reach), (int)MathF.Max(room.Top, MathF.Floor(seen.Bottom) - Reach),
            (int)MathF.Min(room.Right, MathF.Ceiling(seen.Right) + Reach), (int)MathF.Min(room.Bottom, MathF.Ceiling(seen.Top) + Reach));
    }

    private static ulong Mixed(ulong state, ulong value)
    {
        state = (state ^ value) * 0x9E3779B97F4A7C15;
        return state ^ state >> 29;
    }
}
