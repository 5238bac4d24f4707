using System.Diagnostics;
using System.Globalization;
using Game.App;
using Game.Core;
using Stage.Drawing;
using Stage.Storage;

namespace Bench;

/// <summary>How long a player waits between the game's name and the first screen that can be used. In a process of its own: only a first start counts.</summary>
internal static class StartBench
{
    private const string Start = "--start";
    private const int Rounds = 3;

    public static bool RunChild(string[] args)
    {
        if (args is not [Start]) return false;
        Console.WriteLine(Measure().ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <returns>Milliseconds of the least disturbed start; NaN on a machine without a display.</returns>
    public static double Run() => Enumerable.Range(0, Rounds)
        .Min(static _ => double.TryParse(Child.Answer(Start), CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : double.NaN);

    private static double Measure()
    {
        AppFolders.UseTemporary();
        using var host = BenchWindow.Open();
        _ = Warmup.Begin();
        host.OpenSound();
        // What is done behind the game's name costs nobody time.
        GameStart.Open(showsName: false);
        while (SceneManager.Instance.CurrentScene != Scenes.SplashScreen) host.RunFrame();
        var began = Stopwatch.GetTimestamp();
        while (!GameInitializer.accessGame || SceneManager.Instance.CurrentScene == Scenes.SplashScreen) host.RunFrame();
        host.RunFrame();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
