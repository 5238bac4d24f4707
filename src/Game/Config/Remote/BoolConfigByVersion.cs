namespace Game.Config;

/// <summary>A switch by app version; off without entries.</summary>
public class BoolConfigByVersion() : VersionConfig<bool>(false);
