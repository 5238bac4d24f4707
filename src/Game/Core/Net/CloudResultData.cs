namespace Game.Core;

/// <summary>What a cloud function answered. Look at <see cref="code"/> first: 0 alone means that there may be a result.</summary>
public class CloudResultData<T>
{
    /// <summary>0 for a success, -101 when the server was not reached, else the server's own code.</summary>
    public int code;

    public string? error;

    public T? result;

    public CloudResultData()
    {
    }

    public CloudResultData(int code, string? error)
    {
        this.code = code;
        this.error = error;
    }
}
