namespace Game.Social;

/// <summary>The server's answer to the question how friends play.</summary>
public class CloudFriendDataResult
{
    public int result_code;
    public string? extra;
    public Dictionary<string, OnePlayerRankingData> data = [];
    public long server_time;
}
