namespace Game.Analytics;

/// <summary>What the event gateway takes part in.</summary>
public sealed class CountlyConfiguration
{
    /// <summary>The gateway takes down what it is told.</summary>
    public bool EnableSendEvent = true;

    /// <summary>The backend's analytics, where they are a service, hear of it too.</summary>
    public bool EnableFirebaseEvent = true;
}
