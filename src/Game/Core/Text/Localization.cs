using System.Text;
using Stage.Drawing;
using Stage.Storage;

namespace Game.Core;

/// <summary>
/// The texts that players see, by key, in the language they chose. The table's first column holds the keys and its header
/// names the languages; a text that a language lacks shows in the first one, and a key without any text shows itself.
/// </summary>
public static class Localization
{
    private const string File = "texts/localization";
    private const string LanguageKey = "LANGUAGE", FirstLanguage = "English";

    private static Dictionary<string, string[]>? texts;
    private static string[] languages = [];
    private static int current;

    /// <summary>Raised after the language has changed.</summary>
    public static event Action? Changed;

    public static IReadOnlyList<string> Languages
    {
        get
        {
            _ = Texts;
            return languages;
        }
    }

    /// <summary>The chosen language, such as "English". One that the table lacks changes nothing.</summary>
    public static string Language
    {
        get => Languages.ElementAtOrDefault(current) ?? FirstLanguage;
        set
        {
            var index = Languages.ToList().IndexOf(value);
            if (index < 0 || index == current) return;
            current = index;
            ChooseFonts();
            Preferences.SetText(LanguageKey, value);
            Changed?.Invoke();
        }
    }

    private static Dictionary<string, string[]> Texts
    {
        get
        {
            if (texts == null) Load(Resources.Text(File) ?? "");
            return texts!;
        }
    }

    public static bool Has(string key) => Texts.ContainsKey(key);

    public static string Get(string key)
    {
        if (!Texts.TryGetValue(key, out var row)) return key;
        return row.ElementAtOrDefault(current) is { Length: > 0 } text ? text : row.FirstOrDefault() ?? key;
    }

    /// <summary>The text with its places {0}, {1} filled in.</summary>
    public static string Get(string key, params object[] values) => string.Format(Get(key), values);

    /// <summary>What players read for a name of the game's own data, such as a song pack's; one that the table lacks stays as it is.</summary>
    public static string NameOf(string kind, string name) => Has($"{kind}.{name}") ? Get($"{kind}.{name}") : name;

    /// <summary>Takes another table into use. A text that is none, such as the page of an error, changes nothing.</summary>
    public static bool Load(string csv)
    {
        var rows = ReadRows(csv).ToList();
        if (rows is not [[_, .. var named], ..] || !named.Contains(FirstLanguage))
        {
            texts ??= [];
            return false;
        }
        languages = named;
        current = Math.Min(current, Math.Max(0, languages.Length - 1));
        texts = [];
        foreach (var row in rows.Skip(1)) texts[row[0]] = row[1..];
        var chosen = Array.IndexOf(languages, Preferences.GetText(LanguageKey));
        if (chosen >= 0) current = chosen;
        ChooseFonts();
        return true;
    }

    private static void ChooseFonts() => Fonts.Language = languages.ElementAtOrDefault(current) switch
    {
        "Japanese" => "ja",
        "Korean" => "ko",
        "Chinese (Simplified)" => "zh-Hans",
        "Chinese (Traditional)" => "zh-Hant",
        _ => "",
    };

    /// <summary>Cells are separated by commas; one in double quotes may hold commas, line ends and doubled quotes.</summary>
    internal static IEnumerable<string[]> ReadRows(string csv)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        for (var i = 0; i < csv.Length; i++)
        {
            var letter = csv[i];
            if (isQuoted && letter == '"' && i + 1 < csv.Length && csv[i + 1] == '"') cell.Append(csv[++i]);
            else if (letter == '"') isQuoted = !isQuoted;
            else if (isQuoted || letter is not (',' or '\n' or '\r')) cell.Append(letter);
            else if (letter != '\r')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (letter == ',') continue;
                if (cells.Count > 1) yield return [.. cells];
                cells.Clear();
            }
        }
        cells.Add(cell.ToString());
        if (cells.Count > 1) yield return [.. cells];
    }
}
