using Stage.Drawing;
using Stage.Hosting;
using Stage.Platform;

var warm = Warmup.Begin();
using var host = WindowHost.TryOpen(new WindowOptions { Title = "Chordara" }, out var problem);
if (host == null)
{
    Console.Error.WriteLine($"Chordara needs a window to be played: {problem}.");
    return 1;
}
host.Run();
return 0;
