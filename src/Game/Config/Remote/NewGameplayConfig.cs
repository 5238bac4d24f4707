using Stage.Storage;

namespace Game.Config;

/// <summary>The new tile features: one switch for all, and a rule for each.</summary>
public class NewGameplayConfig
{
    public bool useHaptic;
    public bool generalEnabled;
    public bool forceFullMotif;
    public string songUrl = "";
    public string companionTile = NewGameplayCriteria.Off;
    public string sliderTile = NewGameplayCriteria.Off;
    public string pitch = NewGameplayCriteria.Off;
    public string intensity = NewGameplayCriteria.Off;
    public string bigTile = NewGameplayCriteria.Off;
    public string longDotTile = NewGameplayCriteria.Off;
    public string tempoFollow = NewGameplayCriteria.Off;
    public string moodChange = NewGameplayCriteria.Off;

    private readonly Dictionary<string, NewGameplayCriteria> rules = [];

    public NewGameplayCriteria CompanionTile => Rule(nameof(CompanionTile), companionTile);
    public NewGameplayCriteria SliderTile => Rule(nameof(SliderTile), sliderTile);
    public NewGameplayCriteria Pitch => Rule(nameof(Pitch), pitch);
    public NewGameplayCriteria Intensity => Rule(nameof(Intensity), intensity);
    public NewGameplayCriteria BigTile => Rule(nameof(BigTile), bigTile);
    public NewGameplayCriteria LongDotTile => Rule(nameof(LongDotTile), longDotTile);
    public NewGameplayCriteria TempoFollow => Rule(nameof(TempoFollow), tempoFollow);
    public NewGameplayCriteria MoodChange => Rule(nameof(MoodChange), moodChange);

    /// <summary>Reads every rule anew, after a developer changed one.</summary>
    public void Reset() => rules.Clear();

    private NewGameplayCriteria Rule(string name, string text)
    {
        if (rules.TryGetValue(name, out var rule)) return rule;
        var changed = Preferences.GetText(PreferenceKeys.Override + name);
        return rules[name] = new NewGameplayCriteria(changed.Length > 0 ? changed : text, generalEnabled);
    }
}
