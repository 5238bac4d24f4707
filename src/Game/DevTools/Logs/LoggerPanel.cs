/*
 * Gathers log messages by category in a LoggerData and draws them with their counts. They come by
 * two ways: from GMLogger, once Shown has registered this panel as a provider, and from
 * Logger.onLog while recording is on. Both end in Keep, which posts to the main queue because
 * LoggerData has no lock. The switches for GMLogger are kept in a LoggerConfig component, which
 * carries them to the logger's static settings.
 */
using System.Text;
using Stage;
using Stage.Frame;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>The category log: what came in each category, and how often at each level. <see cref="GMLogger"/> writes there too, as it is set up here.</summary>
public sealed class LoggerPanel : ToolPanel, ILogProvider
{
    private const int MostLines = 30;
    private const string FileName = "category_log.json";

    private readonly LoggerData data = new();
    private LoggerConfig? config;
    private bool isRecording;

    public override string Title => "Categories";

    /// <summary>
    /// GMLogger passes no group from its own methods, so those lines fall into the category
    /// "GMLogger". The time is stored in binary form, which Draw turns back with FromBinary.
    /// </summary>
    void ILogProvider.Log(LogType type, object? sender, string? group, string message, string meta, string callStack) =>
        Keep(new LogMessage(DateTime.Now.ToBinary(), group ?? nameof(GMLogger), $"{meta}{message}\n{callStack}".Trim(), LevelOf(type), callStack));

    public override void Shown()
    {
        // The component sits in the kept scene and is reused at each opening. Only if it was
        // destroyed is a new one made, with default settings, and the check below keeps the panel
        // from being registered twice, which would double each line.
        if (config is { IsDestroyed: false }) return;
        config = SceneTree.KeptScene.Add(nameof(LoggerConfig)).Add<LoggerConfig>();
        if (!GMLogger.logProviders.Contains(this)) GMLogger.logProviders.Add(this);
    }

    public override void Draw(Gui gui)
    {
        gui.Columns(3);
        if (gui.Button("Record", isRecording)) Record(!isRecording);
        if (gui.Button("With the console", Logger.EnableDebugLog)) Logger.EnableDebugLog = !Logger.EnableDebugLog;
        if (gui.Button("Clear")) data.Clear();
        var demo = SceneTree.Find<LoggerDemo>();
        if (gui.Button("A line every 5 s", demo != null)) LoggerDemo.Toggle(demo);
        if (gui.Button("Save")) LogV2.Log("Saved as " + FileUtilities.SaveFile(Encoding.UTF8.GetBytes(data.Save()), FileName));
        if (gui.Button("Load saved") && FileUtilities.IsFileExist(FileName)) data.Load(File.ReadAllText(FileUtilities.GetWritablePath(FileName)));
        // Relies on Shown having run before, since that is what sets config.
        DrawLogger(gui, config!);
        DrawCategories(gui);
        gui.Columns(1);
        foreach (var message in data.GetMaskedLogMessages().TakeLast(MostLines).Reverse())
            gui.Text($"{DateTime.FromBinary(message.TimeStamp):HH:mm:ss} {message.LogType} [{message.CategoryName}] {message.Text}", data.GetCategoryColor(message.CategoryName));
    }

    private void DrawLogger(Gui gui, LoggerConfig config)
    {
        var (levels, format) = (config.logTypes, config.logFormat);
        gui.Heading("The log of classes");
        gui.Columns(3);
        gui.Toggle("Debug", ref levels.debugEnabled);
        gui.Toggle("Info", ref levels.infoEnabled);
        gui.Toggle("Warn", ref levels.warnEnabled);
        gui.Toggle("Error", ref levels.errorEnabled);
        gui.Toggle("Fatal", ref levels.fatalEnabled);
        gui.Toggle("Calls", ref config.stackTrace);
        // LoggerConfig copies levels and traces each frame by itself, but the format only in
        // Apply, so these three switches must call it.
        if (gui.Toggle("Sender", ref format.sender)) config.Apply();
        if (gui.Toggle("Level", ref format.type)) config.Apply();
        if (gui.Toggle("Time", ref format.datetime)) config.Apply();
        gui.Columns(1);
        if (gui.Button("Write a line at each level")) WriteEach();
    }

    private void DrawCategories(Gui gui)
    {
        var counts = data.LogCounter;
        // The level's number is the index into the counts, which have five places.
        gui.Heading($"{counts.Sum()} lines: {string.Join(", ", Enum.GetValues<LogLevel>().Select(level => $"{counts[(int)level]} {level}"))}");
        gui.Columns(3);
        if (gui.Button("All", data.CurrentCategoryMask == LoggerData.Everything)) data.CurrentCategoryMask = LoggerData.Everything;
        foreach (var name in data.GetCategoryNames().ToArray())
        {
            var bit = data.GetCategoryBit(name);
            // XOR flips just this category. With bits 1, 2 and 4 and all shown (-1), pressing the
            // second gives -1 ^ 2 = -3, which still holds 1 and 4 but not 2. Categories that share
            // a bit switch together.
            if (gui.Button(name, (data.CurrentCategoryMask & bit) != 0)) data.CurrentCategoryMask ^= bit;
        }
    }

    private void Record(bool isOn)
    {
        // Called only with the opposite of the current state, so Keep is never subscribed twice.
        // Lines of GMLogger arrive whether this is on or not.
        isRecording = isOn;
        if (isOn) Logger.onLog += Keep;
        else Logger.onLog -= Keep;
    }

    /// <summary>Other threads write too.</summary>
    private void Keep(LogMessage message) => MainQueue.Post(() => data.Log(message));

    private static void WriteEach()
    {
        // Takes the same way as real lines, so levels that are switched off write nothing.
        var log = GMLogger.GetLogger(typeof(LoggerPanel));
        foreach (var write in (Action<object, object[]>[])[log.Debug, log.Info, log.Warn, log.Error, log.Fatal]) write("A line to try", []);
    }

    /// <summary>
    /// LogLevel has no match for each level, so Debug counts as Log, and Fatal as Error.
    /// </summary>
    private static LogLevel LevelOf(LogType type) => type switch
    {
        LogType.Debug or LogType.Info => LogLevel.Log,
        LogType.Warn => LogLevel.Warning,
        _ => LogLevel.Error,
    };
}
