namespace Game.Core;

/// <summary>The name of an item, as JSON carries it.</summary>
public sealed class GameItem
{
    public string item = "";
}
