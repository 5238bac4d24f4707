using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Stage.Hosting;

/// <summary>Runs real scenes without a window, frame by frame, on a clock of its own. One at a time.</summary>
public sealed class TestStage : IDisposable
{
    /// <summary>Milliseconds; one that takes longer was held up.</summary>
    private const int LongestFrame = 100;

    public TestStage()
    {
        Loop.Reset();
        Loop.Begin();
        // Nobody sees these pictures, and large ones take most of a test's time. A screen that opens sets its own.
        Art.Density = 0.25f;
        Art.ForgetSizes();
        Scene = SceneTree.NewScene("Test");
    }

    /// <summary>An empty scene for the test's own nodes.</summary>
    public Scene Scene { get; }

    /// <summary>Length of a frame in seconds.</summary>
    public double Step { get; set; } = 1 / 60d;

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            Loop.RunFrame(Step);
    }

    public void Seconds(double seconds) => Frames((int)Math.Round(seconds / Step));

    /// <summary>
    /// The least that so many frames leave to the collector, of ten times. What is made once (the copy of a spark's colour, say)
    /// comes whenever another thread has it ready, so it may fall into any of them.
    /// </summary>
    public long LeastAllocated(Action? beforeEach = null, int frames = 60)
    {
        var least = long.MaxValue;
        for (var time = 0; time < 10; time++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < frames; i++)
            {
                beforeEach?.Invoke();
                Frames();
            }
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    /// <summary>
    /// Runs until the condition holds; false when the limit comes first. Real threads get time to answer, and what the program itself
    /// is held up for does not count.
    /// </summary>
    public bool Until(Func<bool> condition, double limit = 10)
    {
        var (left, last) = (limit * 1000, Environment.TickCount64);
        while (!condition())
        {
            if (left < 0)
                return false;
            Frames();
            Thread.Yield();
            var now = Environment.TickCount64;
            left -= Math.Min(now - last, LongestFrame);
            last = now;
        }
        return true;
    }

    public void Dispose()
    {
        Loop.Reset();
        Art.Density = 1;
    }
}
