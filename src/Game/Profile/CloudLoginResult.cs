namespace Game.Profile;

/// <summary>What the server answers to a sign-in or an upload.</summary>
public class CloudLoginResult
{
    /// <summary>1 accepted, 2 the copies differ, 100 the server's balances count; 0 or less is a failure.</summary>
    public int result_code;

    public string? extra;
    public bool is_new;

    /// <summary>Milliseconds since 1970.</summary>
    public long server_time;

    public PlayerDataModel? data;
}
