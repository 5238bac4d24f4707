namespace Game.Core;

/// <summary>Whether a text could be read as a record.</summary>
public readonly record struct JsonParseResult(bool Succeeded)
{
    public bool Failed => !Succeeded;
}
