using System.Globalization;

namespace Game.Services;

/// <summary>A text of limited length that is written in place, for messages that come often.</summary>
public sealed class GDKString(int capacity)
{
    private readonly char[] text = new char[capacity];

    public int Length { get; private set; }

    public void SetLength(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(value, text.Length);
        Length = value;
    }

    public void Clear() => Length = 0;

    public void WriteAt(int index, ReadOnlySpan<char> written)
    {
        if (index + written.Length >= text.Length) throw new InvalidOperationException("Buffer overflow.");
        written.CopyTo(text.AsSpan(index));
        Length = Math.Max(Length, index + written.Length);
    }

    public void Append(string? written) => WriteAt(Length, written);

    public void Append(bool written) => Append(written ? "True" : "False");

    public void Append(int written) => AppendNumber(written, default);

    public void Append(uint written) => AppendNumber(written, default);

    public void Append(double written) => AppendNumber(written, "F4");

    public override string ToString() => new(text, 0, Length);

    private void AppendNumber<T>(T written, ReadOnlySpan<char> format) where T : ISpanFormattable
    {
        if (!written.TryFormat(text.AsSpan(Length), out var count, format, CultureInfo.InvariantCulture) || Length + count >= text.Length)
            throw new InvalidOperationException("Buffer overflow.");
        Length += count;
    }
}
