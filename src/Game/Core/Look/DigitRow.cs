using Stage.Drawing;
using Stage.World;

namespace Game.Core;

/// <summary>Takes numbers apart for the rows of pictures that show them.</summary>
internal static class DigitRow
{
    /// <summary>The digits 0 to 9 of the game, then whatever else the row shows.</summary>
    public static List<Sprite?> Sprites(string? sign = null) => [.. Digits(), sign == null ? null : Art.Sprite(sign)];

    public static Sprite[] Digits() => [.. Enumerable.Range(0, 10).Select(static digit => Art.Sprite($"digits/{digit}"))];

    /// <summary>Writes the digits over the start of a buffer, the last digit first.</summary>
    /// <returns>How many there are, or 0 when they do not fit.</returns>
    public static int Split(int number, List<int> digits)
    {
        var count = 0;
        do
        {
            if (count == digits.Count) return 0;
            digits[count++] = number % 10;
            number /= 10;
        }
        while (number > 0);
        return count;
    }

    /// <summary>Fills cells that run from right to left: the digits, the sign after them, and nothing in the rest.</summary>
    public static void Show(List<SpriteRenderer> cells, IReadOnlyList<Sprite?> sprites, List<int> digits, int count, Sprite? sign)
    {
        for (var i = 0; i < cells.Count; i++) cells[i].Sprite = i < count ? sprites[digits[i]] : i == count ? sign : null;
    }
}
