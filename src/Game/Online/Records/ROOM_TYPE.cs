namespace Game.Online;

/// <summary>How a battle room came to be.</summary>
public enum ROOM_TYPE
{
    /// <summary>A player has opened it.</summary>
    NORMAL = 1,

    /// <summary>The server has formed it for a quick match.</summary>
    RANK = 2,
}
