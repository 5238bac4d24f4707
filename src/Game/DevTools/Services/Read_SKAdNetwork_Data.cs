using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Stage.Storage;
using Stage.Web;

namespace Game.DevTools;

/// <summary>
/// Reads the ids of ad networks that a build for phones has to declare: from a column of a shared sheet, which a service account may
/// read, or from the page of the video service. Settings name the account, its key and the addresses.
/// </summary>
public sealed class Read_SKAdNetwork_Data
{
    private const string Column = "info.plist file!B2:B4096";
    private const long SecondsOfToken = 3600;

    /// <summary>Each cell, with a tab behind it.</summary>
    public List<string> listSkADNetwork { get; } = [];

    /// <summary>Each row in a line.</summary>
    public string raw_Data { get; private set; } = "";

    private static string TokenUrl => Settings.Get("SheetTokenUrl", "");

    /// <summary>The ids in the text of the page, each once.</summary>
    public static List<string> GetSKAdNetworkFromString(string text)
    {
        var start = text.LastIndexOf("PLIST_NETWORK_IDS", StringComparison.Ordinal);
        if (start <= 0 || text.IndexOf('{', start) is not (> 0 and var from) || text.IndexOf(";\n", from, StringComparison.Ordinal) is not (> 0 and var to)) return [];
        using var groups = JsonDocument.Parse(text[from..to]);
        return [.. groups.RootElement.EnumerateObject().SelectMany(static group => group.Value.EnumerateArray())
            .SelectMany(static element => element.ValueKind == JsonValueKind.Object ? element.EnumerateObject().Select(static it => it.Value) : element.EnumerateArray())
            .Where(static value => value.ValueKind == JsonValueKind.String).Select(static value => value.GetString()!).Distinct()];
    }

    /// <summary>Reads the sheet. What goes wrong stands in the log.</summary>
    public async Task Init(Action? callback)
    {
        if (GetJWTForGoogleCloud() is not { } assertion) return;
        using var tokens = WebRequest.PostForm(TokenUrl, new Dictionary<string, string> { ["grant_type"] = "urn:ietf:params:oauth:grant-type:jwt-bearer", ["assertion"] = assertion }).Send();
        await tokens.Finished;
        if (Fails(tokens) || JsonMapper.ReadOr<Response_Main?>(tokens.Text, static () => null) is not { access_token.Length: > 0 } token) return;
        LogV2.Log("A token was received");

        var sheet = $"{Settings.Get("SheetsUrl", "")}/v4/spreadsheets/{Uri.EscapeDataString(Settings.Get("AdNetworkSheet", ""))}/values/{Uri.EscapeDataString(Column)}";
        using var values = WebRequest.Get(sheet).WithHeader("Authorization", "Bearer " + token.access_token).Send();
        await values.Finished;
        if (Fails(values)) return;
        Read(values.Text);
        callback?.Invoke();
    }

    internal void Read(string reply)
    {
        var rows = JsonMapper.ReadOr(reply, static () => new Values()).values;
        if (rows.Count == 0) LogV2.Log("No data found.");
        foreach (var row in rows)
        {
            var cells = row.ConvertAll(static cell => cell.Trim() + "\t");
            listSkADNetwork.AddRange(cells);
            raw_Data += string.Concat(cells) + "\n";
        }
    }

    private static string? GetJWTForGoogleCloud()
    {
        try
        {
            return SignData(DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        }
        catch (Exception e) when (e is ArgumentException or CryptographicException)
        {
            LogV2.LogError("The setting SheetKey holds no private key: " + e.Message);
            return null;
        }
    }

    /// <summary>Who asks for what, and until when, signed with the account's key.</summary>
    private static string SignData(long now)
    {
        using var key = RSA.Create();
        key.ImportFromPem(Settings.Secret("SheetKey"));
        var claims = new Payload_Main { iss = Settings.Get("SheetAccount", ""), scope = Settings.Get("SheetScope", ""), aud = TokenUrl, iat = now, exp = now + SecondsOfToken };
        var text = $"{Encode("""{"alg":"RS256","typ":"JWT"}"""u8)}.{Encode(Encoding.UTF8.GetBytes(JsonMapper.Write(claims)))}";
        return $"{text}.{Encode(key.SignData(Encoding.ASCII.GetBytes(text), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1))}";
    }

    private static string Encode(ReadOnlySpan<byte> bytes) => Convert.ToBase64String(bytes).TrimEnd('=').Replace('+', '-').Replace('/', '_');

    private static bool Fails(WebRequest request)
    {
        if (request.Error is { } error) LogV2.LogError(error);
        return request.Error != null;
    }

    private sealed class Payload_Main
    {
        public string iss = "", scope = "", aud = "";
        public long iat, exp;
    }

    private sealed class Response_Main
    {
        public string id_token = "", access_token = "";
    }

    private sealed class Values
    {
        public List<List<string>> values = [];
    }
}
