namespace Server.Tournaments;

/// <summary>A tournament a week: it begins on a Monday, and its last day is there to take the reward.</summary>
internal sealed record Tournament(int Number)
{
    private const int Days = 7, DaysOfPlay = 6;

    private static readonly DateTimeOffset first = new(2026, 1, 5, 0, 0, 0, TimeSpan.Zero);
    private static readonly string[] names = ["Allegro", "Bolero", "Cadenza", "Fugue", "Legato", "Presto", "Rondo", "Sonata", "Tango", "Vivace", "Waltz"];

    public string Id => $"cup-{Number}";

    /// <summary>The game shows the line as a blank.</summary>
    public string Name => names[Number % names.Length] + "_Cup";

    public DateTimeOffset Start => first.AddDays((Number - 1) * (double)Days);

    public DateTimeOffset End => Start.AddDays(DaysOfPlay);

    public Tournament Next => new(Number + 1);

    /// <summary>The one that runs, or that has just ended.</summary>
    public static Tournament At(DateTimeOffset time) => new(Math.Max((int)Math.Floor((time - first).TotalDays / Days) + 1, 1));

    /// <summary>The one of that id, as long as it is not far away; null for any other.</summary>
    public static Tournament? Find(string? id, DateTimeOffset time)
    {
        var present = At(time).Number;
        return id?.Split('-') is ["cup", var text] && int.TryParse(text, out var number) && number > 0 && number >= present - 8 && number <= present + 1 ? new Tournament(number) : null;
    }

    /// <summary>1 before it begins, 2 while it runs, 3 once it has ended.</summary>
    public int StatusAt(DateTimeOffset time) => time < Start ? 1 : time < End ? 2 : 3;
}
