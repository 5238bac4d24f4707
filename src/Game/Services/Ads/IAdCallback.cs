namespace Game.Services;

/// <summary>A show that was asked for; <see cref="AdExtension"/> adds who wants to hear of it.</summary>
public interface IAdCallback;
