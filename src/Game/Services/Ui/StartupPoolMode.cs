namespace Game.Services;

/// <summary>When the pools of a <see cref="GDKPrefabPool"/> are filled.</summary>
public enum StartupPoolMode
{
    AtCreation = 0,
    AtStart = 1,
    CallManually = 2,
}
