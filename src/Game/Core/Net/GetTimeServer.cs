namespace Game.Core;

/// <summary>The server's answer to a question for its time.</summary>
public sealed class GetTimeServer
{
    public int result_code;
    public long server_time;
}
