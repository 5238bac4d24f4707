namespace Game.Online;

/// <summary>What the player is asked for, and who hears the answer.</summary>
public sealed class RequestJoinAndCreate
{
    /// <summary>The room's number and password.</summary>
    public readonly Action<int, string>? eventJoinRoom;

    /// <summary>The room's name and password.</summary>
    public readonly Action<string, string>? eventCreatRoom;

    public readonly JoinAndCreateController.TYPE type;

    public RequestJoinAndCreate(Action<int, string> join, JoinAndCreateController.TYPE type) => (eventJoinRoom, this.type) = (join, type);

    public RequestJoinAndCreate(Action<string, string> create, JoinAndCreateController.TYPE type) => (eventCreatRoom, this.type) = (create, type);
}
