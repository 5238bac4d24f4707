namespace Stage.Drawing;

/// <summary>
/// How far two pictures are apart, judged by their worst spot. An average would hide a button that moved; a spot of a few
/// pixels shows it, and still forgives the last bit of a colour that differs from one processor to the next.
/// </summary>
/// <param name="Worst">The mean distance of the channels in the worst spot, from 0 to 255.</param>
/// <param name="X">Its left side, in pixels from the left.</param>
/// <param name="Y">Its upper side, in pixels from the top.</param>
public readonly record struct PictureDifference(float Worst, int X, int Y)
{
    /// <summary>Side of a spot in pixels.</summary>
    public const int Spot = 8;

    public static PictureDifference Between(Picture a, Picture b)
    {
        if (a.Width != b.Width || a.Height != b.Height) return new PictureDifference(255, 0, 0);
        byte[] first = a.ReadPixels(), second = b.ReadPixels();
        var worst = new PictureDifference(0, 0, 0);
        // Spots overlap by half, so that no fault can hide by being cut in two.
        for (var y = 0; y < a.Height; y += Spot / 2)
        for (var x = 0; x < a.Width; x += Spot / 2)
        {
            int width = Math.Min(Spot, a.Width - x), height = Math.Min(Spot, a.Height - y);
            var sum = 0;
            for (var row = y; row < y + height; row++)
            {
                var from = (row * a.Width + x) * 4;
                for (var i = from; i < from + width * 4; i++) sum += Math.Abs(first[i] - second[i]);
            }
            var mean = sum / (float)(width * height * 4);
            if (mean > worst.Worst) worst = new PictureDifference(mean, x, y);
        }
        return worst;
    }
}
