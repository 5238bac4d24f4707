namespace Game.Services;

/// <summary>An event on its way, to which <see cref="EventParamsExtension"/> adds until the end of the frame. None for an event that was refused.</summary>
public interface IEventParamsBuilder;
