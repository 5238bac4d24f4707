/*
 * Edits overrides of the tile feature rules through a copy. Shown fills the copy from the current
 * configuration, Draw changes it, and Store writes one preference per feature and leaves the
 * panel. Nothing typed here reaches the preferences before a button in the foot is pressed.
 */
using Game.Config;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Forces the new tile features on or off for this player, and after how many songs they begin.</summary>
public sealed class NewGameplayPanel : ToolPanel
{
    /// <summary>
    /// The place in this list is also the index into the wanted array. The key becomes the end of
    /// the preference name, so changing one loses touch with overrides stored under the old name.
    /// </summary>
    private static readonly (string Name, string Key, Func<NewGameplayConfig, NewGameplayCriteria> Rule)[] features =
    [
        ("Companion tiles", "CompanionTile", static it => it.CompanionTile), ("Slides", "SliderTile", static it => it.SliderTile),
        ("Pitch", "Pitch", static it => it.Pitch), ("Intensity", "Intensity", static it => it.Intensity),
        ("Big tiles", "BigTile", static it => it.BigTile), ("Dots on long tiles", "LongDotTile", static it => it.LongDotTile),
        ("Tempo", "TempoFollow", static it => it.TempoFollow), ("Moods", "MoodChange", static it => it.MoodChange),
    ];

    private readonly (bool IsOn, string Songs)[] wanted = new (bool, string)[features.Length];
    private bool general;

    public override string Title => "Tile features";

    private static NewGameplayConfig? Config => ConfigManager.Instance.configsFrb?.MusicalizationConfig;

    public override void Shown()
    {
        if (Config is not { } config) return;
        general = config.generalEnabled;
        // The pattern matches whatever the rule is and only gives it a name, so that it is looked
        // up once for both values.
        for (var i = 0; i < features.Length; i++) wanted[i] = features[i].Rule(config) is var rule ? (rule.enabled, $"{rule.userUniqueSong}") : default;
        config.Reset();
    }

    public override void Draw(Gui gui)
    {
        gui.Toggle("All of them", ref general);
        gui.Columns(2);
        for (var i = 0; i < features.Length; i++)
        {
            gui.Wide(2).Toggle(features[i].Name, ref wanted[i].IsOn);
            gui.Field($"Songs before {features[i].Name}", ref wanted[i].Songs);
        }
        gui.Foot();
        gui.Columns(2);
        // An empty text takes the place of each override. The switch for all of them is not
        // touched.
        if (gui.Button("As published")) Store(static _ => "");
        if (!gui.Button("Save")) return;
        // Set on the configuration object itself, unlike the single features, which go to the
        // preferences as text.
        Config?.generalEnabled = general;
        // A feature that is on after 3 songs is stored as "enable,3". The number is written as
        // typed, without a check.
        Store(i => $"{(wanted[i].IsOn ? "enable" : "disable")},{wanted[i].Songs}");
        Config?.Reset();
    }

    private static void Store(Func<int, string> text)
    {
        for (var i = 0; i < features.Length; i++) Preferences.SetText(PreferenceKeys.Override + features[i].Key, text(i));
        GMPanel.Instance.Back();
    }
}
