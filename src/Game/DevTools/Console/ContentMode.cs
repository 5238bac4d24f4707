namespace Game.DevTools;

/// <summary>What the console shows above its line.</summary>
public enum ContentMode
{
    Cmd = 0,

    /// <summary>Messages with the name of their type, to be read as a text.</summary>
    Log = 1,

    /// <summary>Watched values.</summary>
    Watch = 2,
}
