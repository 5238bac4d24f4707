using Bench;
using Stage.Platform;

if (WindowBench.RunChild(args) || StartBench.RunChild(args) || BusyFrameBench.RunChild(args) || SongBench.RunChild(args))
    return;

Row("what", "measured", "to reach");
var frame = FrameBench.Run();
Row("busy lanes against the same Skia calls on one core", $"{frame.Ours / frame.Bare:0.00} x", "1.3 x");
Row("allocated per frame", $"{frame.Bytes:0} bytes", "0 bytes");
var look = LookBench.Run();
Row($"lanes on the costliest place ({look.Place}) to the lake", $"{look.Ratio:0.00} x", "1.1 x");
Row("song clock against the sound device, after a hitch", $"{SongClockBench.Run():0.0} ms", "5 ms");
Row("press against its own moment, at 20 frames a second", $"{PressBench.Run():0.0} ms", "2 ms");
Row("chart of 3,000 notes against reading its file", $"{ChartBench.Run():0.00} x", "3 x");
var window = WindowBench.Run();
Row("window with its first frame against a bare one", double.IsNaN(window) ? "no display" : $"{window:0.00} x", "1.5 x");
var start = StartBench.Run();
Row("first screen after the game's name", double.IsNaN(start) ? "no display" : $"{start:0} ms", "600 ms");
var busy = BusyFrameBench.Run();
Row("busiest frame in memory against OpenGL", double.IsNaN(busy) ? "no OpenGL" : $"{busy:0.00} x", "1 x");
if (SongBench.Run(DrawOn.Memory) is { } song)
{
    Row("one core, home with stops that sway", $"{song.Swaying:0.0 %}", "2 %");
    Row("one core, a list at rest", $"{song.AtRest:0.0 %}", "2 %");
    Row("one core, home in a hidden window", $"{song.Hidden:0.0 %}", "2 %");
    Row("one core, a song", $"{song.Playing:0.0 %}", "");
    Row("one core, a song in a hidden window", $"{song.HiddenSong:0.0 %}", "2 %");
    Row("frames of a song that took over 16.7 ms", $"{song.Late:0.00 %}", "0.5 %");
    Row("the longest frame of a song", $"{song.Longest:0.0} ms", "33 ms");
}
// Without a graphics card the processor draws this too, for several times the work.
if (SongBench.Run(DrawOn.OpenGl) is { } card)
{
    Row("with OpenGL, frames that took over 16.7 ms", $"{card.Late:0.00 %}", "0.5 %");
    Row("with OpenGL, the longest frame", $"{card.Longest:0.0} ms", "33 ms");
}

static void Row(string what, string measured, string reach) => Console.WriteLine($"{what,-54}{measured,12}{reach,12}");
