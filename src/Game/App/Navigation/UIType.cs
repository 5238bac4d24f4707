namespace Game.App;

/// <summary>How the scene stack places scenes.</summary>
public enum UIType
{
    uGUI = 0,
    nGUI = 1,
}
