using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Stage.Storage;

namespace Game.Results;

/// <summary>Sends the record to the hosted model, signed as its gateway demands (AWS Signature Version 4).</summary>
public sealed class AswPOST
{
    private const string method = "POST", service = "sagemaker", region = "us-east-1", content_type = "application/json";
    private const string path = "/endpoints/result-screen/invocations", signedHeaders = "content-type;host;x-amz-date";

    /// <summary>Calls back once: with the answer, or with none. Without a host in the settings nothing is sent.</summary>
    public void SendAmasonS3Request(string? jsonData, Action<string?> callback)
    {
        if (string.IsNullOrEmpty(jsonData) || Settings.Get("ResultModelHost") is not { Length: > 0 } host
            || Settings.Secret("ResultModelAccessKey") is not { Length: > 0 } access || Settings.Secret("ResultModelSecretKey") is not { Length: > 0 } secret)
        {
            callback(null);
            return;
        }
        var amzDate = DateTime.UtcNow.ToString("yyyyMMdd'T'HHmmss'Z'", CultureInfo.InvariantCulture);
        LogV2.Log(LogV2Type.VOZI, $"ASW amz_date:{amzDate}");
        var request = new WWW($"https://{host}{path}", Encoding.UTF8.GetBytes(jsonData),
        [
            new("Content-Type", content_type),
            new("x-amz-date", amzDate),
            new("Authorization", Authorize(jsonData, host, amzDate, access, secret)),
        ]);
        VOZIAnalytics.Instance.Run(WaitForRequest(request, callback));
    }

    public static string ComputeSha256Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public static byte[] HmacSHA256(string data, byte[] key) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(data));

    public static byte[] getSignatureKey(string key, string dateStamp, string regionName, string serviceName) =>
        HmacSHA256("aws4_request", HmacSHA256(serviceName, HmacSHA256(regionName, HmacSHA256(dateStamp, Encoding.UTF8.GetBytes("AWS4" + key)))));

    /// <summary>The header that proves who asks.</summary>
    internal static string Authorize(string body, string host, string amzDate, string access, string secret)
    {
        var dateStamp = amzDate[..8];
        var headers = $"content-type:{content_type}\nhost:{host}\nx-amz-date:{amzDate}\n";
        var canonical = string.Join('\n', method, path, "", headers, signedHeaders, ComputeSha256Hash(body));
        var scope = $"{dateStamp}/{region}/{service}/aws4_request";
        var toSign = string.Join('\n', "AWS4-HMAC-SHA256", amzDate, scope, ComputeSha256Hash(canonical));
        var signature = Convert.ToHexStringLower(HmacSHA256(toSign, getSignatureKey(secret, dateStamp, region, service)));
        return $"AWS4-HMAC-SHA256 Credential={access}/{scope}, SignedHeaders={signedHeaders}, Signature={signature}";
    }

    private static IEnumerator WaitForRequest(WWW request, Action<string?> callback)
    {
        yield return request;
        using (request)
        {
            if (!string.IsNullOrEmpty(request.error)) LogV2.LogError("The result's model does not answer: " + request.error);
            callback(string.IsNullOrEmpty(request.error) ? request.text : null);
        }
    }
}
