using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server.Battles;

/// <summary>A person who is connected, or was a moment ago.</summary>
/// <param name="sid">What the others know them by.</param>
/// <param name="key">Known to nobody else: whoever shows it after a lost connection is the same player.</param>
internal sealed class BattlePlayer(string sid, string key)
{
    private const int LongestText = 100, MostNumber = 10_000_000;

    private static readonly string[] texts = ["user_id", "user_name", "country", "avatarType", "avatarFrameType", "avatarFrameSubType", "device_id"];
    private static readonly string[] numbers = ["win", "lose", "crown", "level", "elo", "battleRank"];

    public string Sid => sid;

    public string Key => key;

    /// <summary>Null while the connection is lost.</summary>
    public SocketIOConnection? Connection { get; set; }

    /// <summary>The account whose ticket came with the connection.</summary>
    public string? Account { get; set; }

    /// <summary>When the connection was lost; null again once they are back where they were.</summary>
    public double? LostAt { get; set; }

    public bool IsLoggedIn { get; set; }

    /// <summary>What they say of themselves, as the others see it.</summary>
    public JsonObject Card { get; } = [];

    public BattleRoom? Room { get; set; }

    /// <summary>Who has reported them since their last ban.</summary>
    public HashSet<string> Reporters { get; } = [];

    /// <summary>So many reports end the right to chat for a while.</summary>
    public int MostReports { get; set; }

    /// <summary>Who they still are after a goodbye: their account, or else their device.</summary>
    public string Identity => Account ?? Card["device_id"]?.GetValue<string>() ?? key;

    public double LastSpoke { get; set; } = double.MinValue;

    /// <summary>When they sent an emoticon.</summary>
    public double LastFelt { get; set; } = double.MinValue;

    /// <summary>From 0 to 1, by how far they have come and how often they win.</summary>
    public double Strength
    {
        get
        {
            var (win, lose) = (Number("win"), Number("lose"));
            return Math.Clamp(0.15 + 0.45 * Math.Min(Number("level"), 40) / 40 + 0.4 * (win + 1d) / (win + lose + 3), 0, 1);
        }
    }

    public void Introduce(JsonElement data) => data.Copy(Card, texts, numbers, LongestText, MostNumber);

    public void Tell(Push push, JsonObject? body = null)
    {
        body ??= [];
        body["type"] = (int)push;
        Connection?.Send(SocketIOConnection.Event("message", body));
    }

    private int Number(string name) => Card[name]?.GetValue<int>() ?? 0;
}
