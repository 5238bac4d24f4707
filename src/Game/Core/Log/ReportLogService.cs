/*
 * Turns each line into a usage event named for its level, with the text under the key "Message";
 * without a listener on Usage.Reported it goes nowhere.
 */
namespace Game.Core;

/// <summary>Lines of the log that are worth a report.</summary>
public class ReportLogService : Singleton<ReportLogService>
{
    public void LogDebug(string message) => Report("LogNormal", message);

    public void LogWarning(string message) => Report("LogWarning", message);

    public void LogError(string message) => Report("LogError", message);

    public void LogException(string message) => Report("LogException", message);

    private static void Report(string name, string message) => Usage.Report(name, "Message", message);
}
