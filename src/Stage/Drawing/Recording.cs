using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Takes down what a frame draws: it can then be drawn by several threads, each its own part, or left out when it shows nothing new.</summary>
/// <remarks>Skia's own objects for this are made anew for each picture; called directly, nothing is left to the collector.</remarks>
sealed unsafe class Recording : IDisposable
{
    private readonly SKPictureRecorder recorder = new();
    private readonly nint index = Native.sk_rtree_factory_new();
    private SKCanvas? canvas;
    private nint picture;

    internal SKCanvas Begin(int width, int height)
    {
        // The recorder keeps one canvas for life, so one object for it is enough.
        canvas ??= recorder.BeginRecording(new SKRect(0, 0, width, height));
        var bounds = new SKRect(0, 0, width, height);
        Native.sk_picture_recorder_begin_recording_with_bbh_factory(recorder.Handle, &bounds, index);
        return canvas;
    }

    internal void End()
    {
        Drop();
        picture = Native.sk_picture_recorder_end_recording(recorder.Handle);
    }

    /// <summary>Draws what was taken down. Several threads may do so at once, each on a canvas of its own.</summary>
    internal void DrawOn(SKCanvas target) => Native.sk_canvas_draw_picture(target.Handle, picture, null, 0);

    /// <summary>Lets go of the pictures that the frame showed.</summary>
    internal void Drop()
    {
        if (picture != 0) Native.sk_picture_unref(picture);
        picture = 0;
    }

    public void Dispose()
    {
        Drop();
        canvas?.Dispose();
        recorder.Dispose();
        Native.sk_rtree_factory_delete(index);
    }
}
