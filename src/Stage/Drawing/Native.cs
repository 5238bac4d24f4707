/*
 * Declares functions of Skia's C interface that take raw handles and pointers. Nothing here is
 * released by itself: vertices, filters, shaders and pictures that a call returns go back through
 * their unref, paths and the factory through their delete. An object whose handle is passed in
 * must be kept alive until the call returns.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The few calls of Skia that its package offers only with arrays or with objects made for each call.
/// Made directly, they leave nothing behind for the collector.
/// </summary>
static unsafe partial class Native
{
    /// <summary>
    /// SkiaSharp's own native library, so handles of its objects fit here. The compiler cannot
    /// check these signatures against it: compare them when the package changes.
    /// </summary>
    private const string Library = "libSkiaSharp";

    /// <summary>
    /// Skia copies the arrays, so their memory may be used again afterwards. Indices of 16 bits
    /// reach points 0 to 65535.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial nint sk_vertices_make_copy(
        SKVertexMode mode, int count, void* points, void* textureCoordinates, uint* colours, int indexCount, ushort* indices);

    [LibraryImport(Library)]
    internal static partial void sk_vertices_unref(nint vertices);

    [LibraryImport(Library)]
    internal static partial void sk_canvas_draw_vertices(nint canvas, nint vertices, SKBlendMode mode, nint paint);

    /// <summary>
    /// The arrays run side by side: entry 3 of transforms, sources and colours makes one sprite.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial void sk_canvas_draw_atlas(
        nint canvas, nint image, SKRotationScaleMatrix* transforms, SKRect* sources, uint* colours, int count,
        SKBlendMode mode, SKSamplingOptions* sampling, SKRect* bounds, nint paint);

    [LibraryImport(Library)]
    internal static partial void sk_canvas_draw_image_lattice(
        nint canvas, nint image, Lattice* lattice, SKRect* target, SKFilterMode filter, nint paint);

    /// <summary>
    /// Leaves the builder empty, ready for the next path.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial nint sk_pathbuilder_detach_path(nint builder);

    [LibraryImport(Library)]
    internal static partial void sk_canvas_draw_path(nint canvas, nint path, nint paint);

    [LibraryImport(Library)]
    internal static partial void sk_path_delete(nint path);

    [LibraryImport(Library)]
    internal static partial nint sk_colorfilter_new_mode(uint colour, SKBlendMode mode);

    [LibraryImport(Library)]
    internal static partial void sk_colorfilter_unref(nint filter);

    /// <summary>
    /// The paint takes its own reference, so the caller can unref his at once; 0 removes the
    /// filter.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial void sk_paint_set_colorfilter(nint paint, nint filter);

    [LibraryImport(Library)]
    internal static partial void sk_paint_set_shader(nint paint, nint shader);

    [LibraryImport(Library)]
    internal static partial nint sk_shader_new_linear_gradient(
        SKPoint* ends, uint* colours, float* places, int count, SKShaderTileMode beyond, SKMatrix* matrix);

    [LibraryImport(Library)]
    internal static partial nint sk_shader_with_local_matrix(nint shader, SKMatrix* matrix);

    /// <summary>
    /// The mode takes below as its destination and above as its source.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial nint sk_shader_new_blend(SKBlendMode mode, nint below, nint above);

    [LibraryImport(Library)]
    internal static partial void sk_shader_unref(nint shader);

    [LibraryImport(Library)]
    internal static partial nint sk_rtree_factory_new();

    [LibraryImport(Library)]
    internal static partial void sk_rtree_factory_delete(nint factory);

    /// <summary>
    /// The canvas returned belongs to the recorder and ends with the recording: never release it.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial nint sk_picture_recorder_begin_recording_with_bbh_factory(nint recorder, SKRect* bounds, nint factory);

    [LibraryImport(Library)]
    internal static partial nint sk_picture_recorder_end_recording(nint recorder);

    [LibraryImport(Library)]
    internal static partial void sk_picture_unref(nint picture);

    [LibraryImport(Library)]
    internal static partial void sk_canvas_draw_picture(nint canvas, nint picture, SKMatrix* matrix, nint paint);

    /// <summary>Where a picture is cut into fixed and stretched strips.</summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct Lattice
    {
        /// <summary>
        /// Strips alternate, fixed first: divisions 10 and 30 in a picture 40 wide keep 0 to 10 and
        /// 30 to 40 and stretch what lies between.
        /// </summary>
        public int* XDivisions;
        public int* YDivisions;
        /// <summary>
        /// Where given, one entry per cell, row by row: 2 by 2 divisions make 9 cells.
        /// </summary>
        public byte* CellKinds;
        public int XCount;
        public int YCount;
        public SKRectI* Bounds;
        public uint* Colours;
    }
}
