namespace Stage;

/// <summary>One line of the log, as listeners receive it. <see cref="Trace"/> is there for exceptions only.</summary>
public readonly record struct LogLine(DateTime Time, LogLevel Level, string Tag, string Text, string? Trace);
