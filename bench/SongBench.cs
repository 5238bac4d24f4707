using System.Diagnostics;
using System.Globalization;
using Desktop;
using Game.App;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Config;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Nodes;
using Stage.Platform;
using Stage.Storage;
using static SDL.SDL3;

namespace Bench;

/// <summary>
/// What the whole game takes of the machine: home at rest, with its window hidden, and a song from its first tile to its last,
/// every mood and fever included. It runs in a process of its own.
/// </summary>
internal static class SongBench
{
    private const string Play = "--play";
    private const string Song = "fur-elise";

    /// <param name="Swaying">The map, whose stops sway in turn. Shares of one core, from 0 to 1.</param>
    /// <param name="AtRest">A list that stands still.</param>
    /// <param name="Late">The share of the song's frames that took longer than 16.7 ms.</param>
    /// <param name="Longest">In milliseconds.</param>
    public readonly record struct Result(double Swaying, double AtRest, double Hidden, double Playing, double HiddenSong, double Late, double Longest);

    public static bool RunChild(string[] args)
    {
        if (args is not [Play, var surface]) return false;
        var result = Measure(Enum.Parse<DrawOn>(surface));
        double[] numbers = [result.Swaying, result.AtRest, result.Hidden, result.Playing, result.HiddenSong, result.Late, result.Longest];
        Console.WriteLine(string.Join(' ', numbers.Select(static number => number.ToString(CultureInfo.InvariantCulture))));
        return true;
    }

    /// <summary>Null on a machine without a display, or without OpenGL where that is asked for.</summary>
    public static Result? Run(DrawOn surface) =>
        Child.Answer(Play, surface.ToString())?.Split(' ') is { Length: 7 } words && words.Select(static word => double.Parse(word, CultureInfo.InvariantCulture)).ToArray() is var numbers
            ? new Result(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6])
            : null;

    private static Result Measure(DrawOn surface)
    {
        AppFolders.UseTemporary();
        using var host = BenchWindow.Open(surface);
        _ = Warmup.Begin();
        host.OpenSound();
        GameServices.Start();
        PlayerDataService.Instance.isTutorialDone = PlayerDataService.Instance.isOnBoard1stHomeDone = true;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        // What greets the player has moved by then.
        UseOfCore(host, 20);
        var swaying = UseOfCore(host, 6);
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.DISCOVERY);
        UseOfCore(host, 10);
        var atRest = UseOfCore(host, 4);
        Show(false);
        UseOfCore(host, 1);
        var hidden = UseOfCore(host, 4);
        Show(true);

        var options = new LaunchOptions(Song, Autoplay: true, Once: true);
        SceneTree.KeptScene.Add("Runs").Add<SongRuns>(it => it.Options = options);
        while (SongRun.Current.State != RunState.Playing) host.RunFrame();
        UseOfCore(host, 3);
        Show(false);
        UseOfCore(host, 1);
        var hiddenSong = UseOfCore(host, 5);
        Show(true);
        UseOfCore(host, 1);

        var frames = new List<double>(20_000);
        var playing = UseOfCore(host, double.MaxValue, () =>
        {
            if (SongRun.Current.State == RunState.Playing) frames.Add(host.LastWork * 1000);
            return SongRun.Current.Outcome == RunOutcome.None;
        });
        return new Result(swaying, atRest, hidden, playing, hiddenSong, frames.Count(static frame => frame > 1000 / 60d) / (double)frames.Count, frames.Max());
    }

    /// <summary>Runs the game for so long, or until it is told to stop.</summary>
    private static double UseOfCore(WindowHost host, double seconds, Func<bool>? goesOn = null)
    {
        using var process = Process.GetCurrentProcess();
        var (started, used) = (Stopwatch.GetTimestamp(), process.TotalProcessorTime);
        do host.RunFrame();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds && goesOn?.Invoke() != false);
        process.Refresh();
        return (process.TotalProcessorTime - used) / Stopwatch.GetElapsedTime(started);
    }

    private static unsafe void Show(bool isShown)
    {
        using var windows = SDL_GetWindows()!;
        if (isShown) SDL_ShowWindow(windows[0]);
        else SDL_HideWindow(windows[0]);
    }
}
