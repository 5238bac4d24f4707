using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>One language: its flag, its name, and a tick on the one that is spoken now.</summary>
public sealed class ChooseLanguageItemView : Part
{
    /// <summary>The flag, and what those who speak it call it: whoever cannot read the chosen language finds their own.</summary>
    private static readonly Dictionary<string, (string Flag, string Name)> known = new()
    {
        ["English"] = ("gb", "English"), ["French"] = ("fr", "Français"), ["German"] = ("de", "Deutsch"), ["Spanish"] = ("es", "Español"),
        ["Portuguese"] = ("br", "Português"), ["Japanese"] = ("jp", "日本語"), ["Russian"] = ("ru", "Русский"), ["Korean"] = ("kr", "한국어"),
        ["Italian"] = ("it", "Italiano"), ["Chinese (Simplified)"] = ("cn", "简体中文"), ["Chinese (Traditional)"] = ("cn", "繁體中文"),
        ["Indonesian"] = ("id", "Bahasa Indonesia"), ["Turkish"] = ("tr", "Türkçe"), ["Vietnamese"] = ("vn", "Tiếng Việt"),
    };

    private Label lbLanguage = null!;
    private Image face = null!, flagIcon = null!;
    private Node selected = null!;

    public string language { get; private set; } = "";

    protected internal override Vector2 NaturalSize => new(1000, Row.Height);

    /// <summary>In its own letters, where this device has them.</summary>
    public static Words NameOf(string language) =>
        Words.Plain(known.TryGetValue(language, out var own) && own.Name.All(static letter => letter == ' ' || Fonts.Has(letter)) ? own.Name : language);

    /// <param name="url">The flag's picture on the web; the shipped one stands until it is there.</param>
    public void InitUI(string currLanguage, string myLanguage, string url)
    {
        language = myLanguage;
        lbLanguage.Say(NameOf(myLanguage));
        Refesh(currLanguage);
        var shipped = "flag-quib/" + (known.TryGetValue(myLanguage, out var own) ? own.Flag : "unknown");
        flagIcon.ShowPicture(url.StartsWith("http", StringComparison.Ordinal) ? url : shipped, shipped);
    }

    public void Refesh(string currLanguage)
    {
        selected.IsOn = string.Equals(currLanguage, language, StringComparison.OrdinalIgnoreCase);
        face.Sprite = Art.Sprite(selected.IsOn ? "ui/card-selected" : "ui/card");
    }

    public void ChooseLanguageClick()
    {
        Localization.Language = language;
        MessageBus.Annouce(MessageBusType.LanguageChanged, Localization.Language);
    }

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        flagIcon = Box.AddBox("Flag").PlaceMiddle(Anchor.Left, 78, 0, 84, 56).AddArt("flag-quib/unknown");
        lbLanguage = Box.AddBox("Name").Fill(152, 0, 120, 0).AddLine("", TypeScale.Text.Bold());
        selected = Box.AddBox("Chosen").PlaceMiddle(Anchor.Right, -64, 0, 56, 56).Node;
        selected.Box().AddArt("icons/check", Palette.Mint);
        Box.Tappable(ChooseLanguageClick);
    }
}
