using Game.Config;
using Stage;

namespace Game.DevTools;

/// <summary>A log of one subject in a file of its own, anew in each run. Only builds for developers write it.</summary>
public sealed class LogFile(string title, string name)
{
    public static readonly LogFile Ads = new("Ad log", "irons_logs.txt"), LoadingTime = new("Loading time", "loading_time_logs.txt");

    private bool isClear;

    public string Title => title;

    private string FilePath => FileUtilities.GetWritablePath(name);

    public static void Start()
    {
        LogV2.OnLogCallback -= KeepAds;
        LogV2.OnLogCallback += KeepAds;
    }

    /// <summary>An empty line ends each entry.</summary>
    public void Append(string text)
    {
        if (!ABTestManager.DeveloperFeatures) return;
        if (!isClear) FileUtilities.DeleteFile(name);
        isClear = true;
        try
        {
            File.AppendAllText(FilePath, text + "\n\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Not through the log: it would come back here.
            Console.Error.WriteLine(e.Message);
        }
    }

    /// <summary>The newest entry first.</summary>
    public List<string> Read()
    {
        var (entries, entry) = (new List<string>(), "");
        if (!File.Exists(FilePath)) return entries;
        foreach (var line in File.ReadLines(FilePath))
        {
            entry += line + "\n";
            if (line.Length > 0) continue;
            entries.Add(entry);
            entry = "";
        }
        entries.Reverse();
        return entries;
    }

    private static void KeepAds(LogLevel level, string tag, object? message)
    {
        if (tag == LogV2Type.ADS) Ads.Append($"{DateTime.Now:HH:mm:ss.fff} {message}");
    }
}
