using Stage;

namespace Game.Core;

/// <summary>A line of the category log. <see cref="TimeStamp"/> is the local time in the platform's packed form.</summary>
public sealed record LogMessage(long TimeStamp, string CategoryName, string Text, LogLevel LogType, string StackTrace);
