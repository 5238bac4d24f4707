/*
 * Chooses the language and, for testing, the source of the texts. Two preferences hold the state,
 * whether a test file is used and its address, and LoadTexts reads both to load either that file
 * or the texts of the game. The panel edits a draft of the address, which counts only once it is
 * stored.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Changes the language on the spot, and the texts for those of a test file.</summary>
public sealed class GMLocalization : ToolPanel
{
    private const string IsDebugging = "PREF_DEBUG_LOCALIZATION", Link = "PREF_DEBUG_LOCALIZATION_URL";

    /// <summary>
    /// The draft in the field. Cancelling or showing the panel again puts the stored address back.
    /// </summary>
    private string urlLink = "";
    private bool isUpdateMode;

    public override string Title => "Texts";

    private static string DEFAULT_URL => ContentDelivery.Url("ConfigGenenal/Test_localize.txt");

    /// <summary>
    /// A blank or missing address falls back to the default.
    /// </summary>
    private static string StoredLink => Preferences.GetText(Link) is { } stored && !string.IsNullOrWhiteSpace(stored) ? stored : DEFAULT_URL;

    /// <summary>Takes the texts of the test file into use or, without one, those of the game.</summary>
    public static void LoadTexts()
    {
        if (Preferences.GetInt(IsDebugging) == 1)
        {
            // The result comes through callbacks. A failed download and a file that cannot be read
            // as texts both end in Refuse, which logs the reason and shows it.
            Resources2.Load_Web<string>(StoredLink, static text =>
            {
                if (!Localization.Load(text)) Refuse("the file is no table of texts");
            }, Refuse);
        }
        else Localization.Load(Resources.Text("texts/" + GameSettingInitial.GAME_LOCALIZATION) ?? "");
    }

    private static void Refuse(string error)
    {
        LogV2.LogWarning("No texts to test: " + error);
        Toast.Show(Words.Plain("No texts to test: " + error));
    }

    /// <summary>At the start; most installations have no such file.</summary>
    public static void Start()
    {
        // Asked here as well, since LoadTexts would otherwise load the game's own texts.
        if (Preferences.GetInt(IsDebugging) == 1) LoadTexts();
    }

    public override void Shown() => (urlLink, isUpdateMode) = (StoredLink, false);

    public override void Draw(Gui gui)
    {
        gui.Heading("Language");
        gui.Columns(3);
        foreach (var language in Localization.Languages)
        {
            if (!gui.Button(language, language == Localization.Language)) continue;
            // The language changes before the message goes out, so that listeners already find the
            // new one.
            Localization.Language = language;
            MessageBus.Annouce(MessageBusType.LanguageChanged, language);
        }
        gui.Heading("A file of other texts");
        var isOn = Preferences.GetInt(IsDebugging) == 1;
        if (gui.Toggle("Use it", ref isOn)) OnToggle(isOn);
        using (Layout.GUIEnabled(gui, isUpdateMode)) gui.Field("Address", ref urlLink);
        gui.Columns(3);
        if (gui.Button(isUpdateMode ? "OK" : "Change Link")) OnUpdateLinkClick();
        // Cancel and Reset exist only while the address is edited. After a successful OK the mode
        // is already off, and they vanish in the same draw.
        if (!isUpdateMode) return;
        if (gui.Button("Cancel")) (urlLink, isUpdateMode) = (StoredLink, false);
        if (gui.Button("Reset")) Keep(DEFAULT_URL);
    }

    private void OnToggle(bool isOn)
    {
        Preferences.SetInt(IsDebugging, isOn ? 1 : 0);
        // Stored before loading, because LoadTexts reads the preference and not the field.
        // Switching off leaves the address for another time.
        if (isOn) Preferences.SetText(Link, string.IsNullOrWhiteSpace(urlLink) ? DEFAULT_URL : urlLink);
        LoadTexts();
    }

    private void OnUpdateLinkClick()
    {
        // One button with two meanings: the first press opens the field, the second stores it. A
        // blank address is not taken, and editing goes on.
        if (!isUpdateMode) isUpdateMode = true;
        else if (!string.IsNullOrWhiteSpace(urlLink)) Keep(urlLink);
    }

    private void Keep(string link)
    {
        (urlLink, isUpdateMode) = (link, false);
        // Only stores the address; the file is fetched when LoadTexts next runs.
        Preferences.SetText(Link, link);
    }
}
