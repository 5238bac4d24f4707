namespace Game.Config;

/// <summary>One table or song list of the load under way.</summary>
public class StepConfig
{
    public string StepName = "";

    /// <summary>Where the text is published.</summary>
    public string configURL = "";

    /// <summary>The name of its copy in the cache.</summary>
    public string localName = "";

    /// <summary>The text, once there is one.</summary>
    public string? urlData;

    /// <summary>The preference that remembers which version the cached copy is.</summary>
    public string versionNamePref = "";

    public int versionID;

    /// <summary>The text is there, or there will be none.</summary>
    public bool isDownloaded;

    /// <summary>The text came from the cache or with the game.</summary>
    public bool isLocal;

    /// <summary>Done: installed, or given up.</summary>
    public bool isParsed;
}
