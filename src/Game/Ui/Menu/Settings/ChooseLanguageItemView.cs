using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>One language: its flag, its name, and a tick on the one that is spoken now.</summary>
public sealed class ChooseLanguageItemView : Part
{
    private static readonly Dictionary<string, string> flags = new()
    {
        ["English"] = "gb", ["French"] = "fr", ["German"] = "de", ["Spanish"] = "es", ["Portuguese"] = "br", ["Japanese"] = "jp", ["Russian"] = "ru",
        ["Korean"] = "kr", ["Italian"] = "it", ["Chinese (Simplified)"] = "cn", ["Chinese (Traditional)"] = "cn", ["Indonesian"] = "id", ["Turkish"] = "tr",
        ["Vietnamese"] = "vn",
    };

    private Label lbLanguage = null!;
    private Image face = null!, flagIcon = null!;
    private Node selected = null!;

    public string language { get; private set; } = "";

    protected internal override Vector2 NaturalSize => new(1000, Row.Height);

    /// <param name="url">The flag's picture on the web; the shipped one stands until it is there.</param>
    public void InitUI(string currLanguage, string myLanguage, string url)
    {
        language = myLanguage;
        lbLanguage.Say(Words.Plain(myLanguage));
        Refesh(currLanguage);
        var shipped = "flag-quib/" + flags.GetValueOrDefault(myLanguage, "unknown");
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
