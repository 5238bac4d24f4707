namespace Game.Services;

/// <summary>The remote values that ship with the build, in one or more sets.</summary>
public sealed class EmbedRemoteConfigAsset
{
    /// <summary>A higher one ends the values that earlier runs fetched.</summary>
    public int version = 1;
    public string activeId = "";
    public List<EmbedConfig> configs = [];

    public EmbedConfig? ActiveConfig => GetConfigById(activeId);

    public EmbedConfig? GetConfigById(string id)
    {
        var config = configs.Find(config => config.id == id);
        if (config == null)
            GDKDebug.LogWarningOnce("Not found embedded config <" + id + ">");
        return config;
    }

    public void SetActiveConfig(string id) => activeId = id;

    public sealed class EmbedConfig
    {
        public string id = "";
        public List<KeyValue> items = [];
    }

    public sealed class KeyValue
    {
        public string key = "";
        public string value = "";
    }
}
