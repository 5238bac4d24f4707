namespace Game.Profile;

/// <summary>What the server answers to the question for its time.</summary>
public class SyncTimeResult
{
    /// <summary>1 accepted.</summary>
    public int result_code;

    /// <summary>Milliseconds since 1970.</summary>
    public long server_time;
}
