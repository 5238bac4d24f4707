namespace Game.Results;

/// <param name="OnClose">After the gift was taken.</param>
public sealed record BoxCollectData(Action? OnClose);
