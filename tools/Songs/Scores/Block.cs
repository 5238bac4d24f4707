namespace Songs.Scores;

/// <summary>A line of a source file with the indented lines that belong to it; remarks are left out.</summary>
public sealed record Block(string File, int Line, string[] Words, IReadOnlyList<string> Lines)
{
    public static IEnumerable<Block> ReadFile(string path)
    {
        string[] lines = System.IO.File.ReadAllLines(path);
        int next = 0;
        while (next < lines.Length)
        {
            int start = next;
            string[] words = Split(lines[next++]);
            if (words.Length == 0)
                continue;

            var block = new List<string>();
            while (next < lines.Length && (lines[next].StartsWith(' ') || lines[next].Trim().Length == 0))
            {
                if (Split(lines[next]).Length > 0)
                    block.Add(string.Join(' ', Split(lines[next])));
                next++;
            }

            yield return new Block(Path.GetFileName(path), start + 1, words, block);
        }
    }

    /// <summary>Reads the block; what is wrong with it is told with the place where it stands.</summary>
    public void Do(Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is FormatException or KeyNotFoundException or ArgumentException or IndexOutOfRangeException)
        {
            throw new FormatException($"{File}, block at line {Line}: {error.Message}", error);
        }
    }

    public static string[] Split(string line)
    {
        int comment = line.TrimStart().StartsWith('#') ? 0 : line.IndexOf(" # ", StringComparison.Ordinal);
        return (comment < 0 ? line : line[..comment]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }
}
