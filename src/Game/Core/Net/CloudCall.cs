namespace Game.Core;

/// <summary>Asks the game's server where a failure is an answer too: it is logged here, and nobody has to catch anything.</summary>
public static class CloudCall
{
    /// <returns>What came of it. Only a success has a result; a reply that cannot be read counts as an unreached server.</returns>
    public static Task<CloudResultData<T>> Ask<T>(string function, Dictionary<string, object?> parameters) where T : class =>
        Settle(function, () => ParseCloudClient.Instance.CallCloudFunctionConvertAsync<T>(function, parameters));

    /// <summary>Hands the answer over on the game's thread.</summary>
    public static void Ask<T>(string function, Dictionary<string, object?> parameters, Action<CloudResultData<T>> onEnd) where T : class =>
        MainThread.Answer(Ask<T>(function, parameters), onEnd);

    /// <summary>Takes the answer of the last minute to the same question, if there is one, and hands the result over on the game's thread.</summary>
    /// <param name="name">May carry a key after "|", as in <see cref="CloudFunctionCache"/>.</param>
    /// <param name="isForced">Asks again in any case.</param>
    public static void AskSparingly<T>(string name, Dictionary<string, object?> parameters, bool isForced, Action<T?> onEnd) where T : class =>
        MainThread.Answer(Settle(name, () => CloudFunctionCache.CallFunctionAsync<T>(name, parameters, isForced)), answer => onEnd(answer.result));

    private static async Task<CloudResultData<T>> Settle<T>(string function, Func<Task<CloudResultData<T>>> call) where T : class
    {
        try
        {
            var answer = await call().ConfigureAwait(false);
            if (answer.code == 0) return answer;
            LogV2.LogError($"{function}: {answer.error}");
            return new CloudResultData<T>(answer.code, answer.error);
        }
        catch (Exception error)
        {
            LogV2.LogException(error);
            return new CloudResultData<T>(ParseCloudClient.NetworkErrorCode, null);
        }
    }
}
