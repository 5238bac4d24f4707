using Stage.Frame;

namespace Game.Core;

/// <summary>Spares the server calls that were just made: for a minute the same question gets the same answer.</summary>
public static class CloudFunctionCache
{
    private const double timeOut = 60;
    private static readonly Dictionary<string, Call> calls = [];

    /// <summary>
    /// Calls the function, or returns the call that asked the same within the last minute, unless it failed.
    /// <paramref name="name"/> may carry a key after "|", which keeps calls of one function apart.
    /// </summary>
    public static Task<CloudResultData<T>> CallFunctionAsync<T>(string name, IReadOnlyDictionary<string, object?> parameters, bool isForceRequest = false)
    {
        var request = name.Split('|')[0];
        if (request.Length == 0)
            throw new ArgumentException("CallFunctionAsync: name invalid");

        var json = CloudJson.Encode(parameters);
        var key = $"{name} {json} {typeof(T)}";
        if (!isForceRequest && calls.TryGetValue(key, out var earlier) && Time.RealNow - earlier.Time < timeOut && !HasFailed<T>(earlier.Answer))
            return (Task<CloudResultData<T>>)earlier.Answer;

        foreach (var (old, call) in calls)
        {
            if (Time.RealNow - call.Time >= timeOut)
                calls.Remove(old);
        }

        LogV2.Log(LogV2Type.HTTP_REQUEST, $"REQUEST {name}");
        var answer = ParseCloudClient.Instance.CallCloudFunctionAsync<T>(request, json);
        calls[key] = new Call(answer, Time.RealNow);
        return answer;
    }

    internal static void Clear() => calls.Clear();

    private static bool HasFailed<T>(Task answer) =>
        answer.IsCompleted && (!answer.IsCompletedSuccessfully || ((Task<CloudResultData<T>>)answer).Result.code != 0);

    private readonly record struct Call(Task Answer, double Time);
}
