namespace Game.Core;

/// <summary>The server's answer to a request for a push notification.</summary>
public sealed class ResultRequestPush(int result_code, string extra)
{
    public int result_code = result_code;
    public string extra = extra;
}
