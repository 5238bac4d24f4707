using System.Diagnostics;
using System.Globalization;
using Game.App;
using SDL;
using SkiaSharp;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Platform;
using static SDL.SDL3;

namespace Bench;

/// <summary>
/// How long the game takes from the start of its process to the first frame on screen, against a process that only opens
/// an SDL window and clears it with Skia, both on the graphics card or both in memory. Each runs in a process of its own, since the first start is what players feel.
/// </summary>
internal static class WindowBench
{
    private const string Bare = "--bare-window", BareInMemory = "--bare-window-in-memory", Ours = "--our-window";
    private const int Rounds = 5;

    /// <summary>Answers for a child process of <see cref="Run"/>; false in the bench itself.</summary>
    public static bool RunChild(string[] args)
    {
        switch (args)
        {
            case [Bare]: ShowBareWindow(); break;
            case [BareInMemory]: ShowBareWindowInMemory(); break;
            case [Ours]: ShowOurWindow(); break;
            default: return false;
        }
        Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>NaN on a machine without a display.</summary>
    public static double Run()
    {
        double bare = double.MaxValue, ours = double.MaxValue;
        string alike;
        using (var host = WindowHost.TryOpen(new WindowOptions { Title = "bench" }, out _))
        {
            if (host == null) return double.NaN;
            alike = Screen.Display!.IsOpenGl ? Bare : BareInMemory;
        }
        for (var round = 0; round < Rounds; round++)
        {
            bare = Math.Min(bare, Measure(alike));
            ours = Math.Min(ours, Measure(Ours));
        }
        return ours / bare;
    }

    private static double Measure(string which) =>
        double.TryParse(Child.Answer(which), CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : double.NaN;

    private static void ShowOurWindow()
    {
        var welcome = new Welcome();
        using var host = WindowHost.TryOpen(new WindowOptions { Title = "bench" }, out var problem) ?? throw new InvalidOperationException(problem);
        host.Show(welcome.Picture!);
    }

    private static unsafe void ShowBareWindow()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException(SDL_GetError());
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL_CreateWindow("bench", 540, 960, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var context = SDL_GL_CreateContext(window);
        using var calls = GRGlInterface.Create();
        using var gpu = GRContext.CreateGl(calls);
        using var target = new GRBackendRenderTarget(540, 960, 0, 8, new GRGlFramebufferInfo(0, 0x8058));
        using var surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        surface.Canvas.Clear(SKColors.MidnightBlue);
        gpu.Flush();
        SDL_GL_SwapWindow(window);
        SDL_GL_DestroyContext(context);
    }

    private static unsafe void ShowBareWindowInMemory()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException(SDL_GetError());
        var window = SDL_CreateWindow("bench", 540, 960, 0);
        var pixels = SDL_GetWindowSurface(window);
        using var surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888), pixels->pixels, pixels->pitch);
        surface.Canvas.Clear(SKColors.MidnightBlue);
        SDL_UpdateWindowSurface(window);
    }
}
