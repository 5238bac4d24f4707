namespace Game.DevTools;

/// <summary>A value that the console shows while the game runs. It registers itself under its name.</summary>
public abstract class WatchVar
{
    protected WatchVar(string name)
    {
        Name = name;
        ConsoleWindow.RegisterWatchVar(name, this);
    }

    public string Name { get; }

    public abstract object GetValue();
}
