namespace Game.App;

/// <summary>What runs when the loading overlay has shown for too long.</summary>
public sealed record CallbackData(float TimeOut, NoParamCallback? Callback);
