using Stage.Nodes;

namespace Game.DevTools;

/// <summary>Sets up <see cref="GMLogger"/> from a scene: its levels and traces count from the next frame on, the rest when the scene opens.</summary>
public sealed class LoggerConfig : Component
{
    public LogTypeConfig logTypes = new();
    public LogFormatConfig logFormat = new();
    public bool stackTrace;
    public List<string> includeFilters = [], excludeFilters = [];

    /// <summary>Brings changes of the format and the filters to the logger.</summary>
    public void Apply() =>
        (GMLogger.logFormat, GMLogger.dateTimeFormat, GMLogger.includeFilters, GMLogger.excludeFilters) = (logFormat.format, logFormat.dateTimeFormat, includeFilters, excludeFilters);

    protected override void Created() => Apply();

    protected override void LateUpdate()
    {
        var levels = GMLogger.enabled;
        (levels[0], levels[1], levels[2], levels[3], levels[4]) = (logTypes.debugEnabled, logTypes.infoEnabled, logTypes.warnEnabled, logTypes.errorEnabled, logTypes.fatalEnabled);
        GMLogger.stackTrace = stackTrace;
    }
}
