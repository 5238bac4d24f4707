using Bench;

if (WindowBench.RunChild(args))
    return;

Row("what", "measured", "to reach");
var frame = FrameBench.Run();
Row("busiest frame against bare Skia calls", $"{frame.Ours / frame.Bare:0.00} x", "1.3 x");
Row("allocated per frame", $"{frame.Bytes:0} bytes", "0 bytes");
Row("song clock against the sound device, after a hitch", $"{SongClockBench.Run():0.0} ms", "5 ms");
Row("press against its own moment, at 20 frames a second", $"{PressBench.Run():0.0} ms", "2 ms");
Row("chart of 3,000 notes against reading its file", $"{ChartBench.Run():0.00} x", "3 x");
var window = WindowBench.Run();
Row("window with its first frame against a bare one", double.IsNaN(window) ? "no display" : $"{window:0.00} x", "1.5 x");

static void Row(string what, string measured, string reach) => Console.WriteLine($"{what,-54}{measured,12}{reach,12}");
