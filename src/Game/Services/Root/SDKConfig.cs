namespace Game.Services;

/// <summary>Settings that all of the kit shares.</summary>
public sealed class SDKConfig
{
    public LogLevel logLevel = LogLevel.Warning;
}
