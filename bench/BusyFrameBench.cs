using System.Globalization;
using System.Numerics;
using Stage.Platform;
using Stage.Tests.World;

namespace Bench;

/// <summary>The busiest frame of play drawn in memory against the same frame with OpenGL, in a window each, on this machine.</summary>
internal static class BusyFrameBench
{
    private const string Draw = "--busy-frame";
    private const int Rounds = 3, Frames = 240;

    public static bool RunChild(string[] args)
    {
        if (args is not [Draw, var surface]) return false;
        Console.WriteLine(Measure(Enum.Parse<DrawOn>(surface)).ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>NaN on a machine without a display or without OpenGL.</summary>
    public static double Run()
    {
        double memory = double.MaxValue, card = double.MaxValue;
        // Turns are taken, so that a busy machine slows both alike.
        for (var round = 0; round < Rounds; round++)
        {
            memory = Math.Min(memory, Answer(DrawOn.Memory));
            card = Math.Min(card, Answer(DrawOn.OpenGl));
        }
        return memory / card;
    }

    private static double Answer(DrawOn surface) =>
        double.TryParse(Child.Answer(Draw, surface.ToString()), CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : double.NaN;

    /// <summary>The middle one of many frames, from its first call to its last pixel in the window.</summary>
    private static double Measure(DrawOn surface)
    {
        using var host = BenchWindow.Open(surface);
        var lanes = LanesScene.Build(Stage.Nodes.SceneTree.NewScene("Lanes"), "Perfect!");
        var times = new List<double>(Frames);
        for (var i = -60; i < Frames; i++)
        {
            lanes.LocalPosition = new Vector3(0, -(i + 60) % 60 * 0.02f, 0);
            host.RunFrame();
            if (i >= 0) times.Add(host.LastWork * 1000);
        }
        times.Sort();
        return times[Frames / 2];
    }
}
