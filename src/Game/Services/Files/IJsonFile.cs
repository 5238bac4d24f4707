namespace Game.Services;

/// <summary>A record that the kit keeps as a file named after its type.</summary>
public interface IJsonFile;
