namespace Game.Cosmetics;

/// <summary>One column of the equalizer: how many of its lights are on above and below its middle.</summary>
public struct SpectrumContent
{
    public const int numContent = 4;

    private double lastTime;

    public int showTop { get; private set; }

    public int showBot { get; private set; }

    /// <param name="val">From -1 to 1, where the wave stands here.</param>
    /// <param name="max">The most lights of a half.</param>
    /// <param name="mode">0 swings to one side at a time, 1 to both, and 2 jumps.</param>
    /// <param name="now">In seconds.</param>
    public void Show(float val, int max, int mode, float mode2_delay, double now)
    {
        var lit = (int)(Math.Min(Math.Abs(val), 1) * max);
        switch (mode)
        {
            case 0:
                (showTop, showBot) = (val > 0 ? lit : 0, val < 0 ? lit : 0);
                break;
            case 1:
                (showTop, showBot) = (lit, lit);
                break;
            default:
                if (now <= lastTime + mode2_delay) return;
                (showTop, showBot, lastTime) = (Random.Shared.Next(max), Random.Shared.Next(max), now);
                break;
        }
    }
}
