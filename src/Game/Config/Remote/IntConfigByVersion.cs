namespace Game.Config;

/// <summary>A number by app version; -1 without entries.</summary>
public class IntConfigByVersion() : VersionConfig<int>(-1);
