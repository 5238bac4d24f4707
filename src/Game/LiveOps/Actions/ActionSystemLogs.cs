using System.Text;

namespace Game.LiveOps;

/// <summary>What was asked of the action system in this run, for developers to read.</summary>
public static class ActionSystemLogs
{
    private static readonly StringBuilder buffer = new();
    private static string? text;

    public static string CurrentLogs => text ??= buffer.ToString();

    public static void Log(string entry)
    {
        buffer.Append("\n\n").Append(DateTime.Now).Append(":   ").Append(entry);
        text = null;
    }

    public static void LogGenerateAction(string json, string from, IAction? action) =>
        Log($"Generate Data From: {from}\n   Data:{json}\n   generate {(action == null ? " fail" : " success action ID" + action.GetID())}");

    public static void LogRunAction(IAction action) => Log("RunAction: ID" + action.GetID());
}
