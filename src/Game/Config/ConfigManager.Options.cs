using System.Text.Json;
using Game.Profile;
using Stage.Storage;

namespace Game.Config;

// What is worked out from configuration and tests once, and kept.
public partial class ConfigManager
{
    private const string LongNotePattern = "LongNoteAhap";

    private readonly bool isLongNoteHapticSupport = false;
    private readonly Lazy<string?> longNotePattern = new(ReadLongNotePattern);
    private ABTestSongOfTheDay? _configSOTD;
    private SongSuggestionOption? songSuggestionOption;
    private int? isABLongNoteHaptic;
    private MergeSceneType __currentSceneType;

    /// <summary>The menu panel that is shown, or shows next. Songs started from it are reported under its name.</summary>
    public MergeSceneType CurrentSceneType
    {
        get => __currentSceneType;
        set
        {
            __currentSceneType = value;
            GlobalService.Instance.CurrentSongPlayType = value switch
            {
                MergeSceneType.ONLINE => GlobalService.BattleMode,
                MergeSceneType.DISCOVERY => "discovery",
                MergeSceneType.QUEST => "mission",
                MergeSceneType.COSMETIC_SHOP => "shop",
                _ => "home",
            };
            OnSceneTypeChanged?.Invoke(value);
        }
    }

    /// <summary>Raised with every panel, for those who keep the screen's name for analytics.</summary>
    public event Action<MergeSceneType>? OnSceneTypeChanged;

    /// <summary>How the song of the day is chosen. Without settings, or with broken ones, the default way.</summary>
    public ABTestSongOfTheDay configSOTD
    {
        get
        {
            if (_configSOTD != null) return _configSOTD;
            try
            {
                _configSOTD = JsonMapper.Read<ABTestSongOfTheDay>(configsFrb?.sotd_config);
            }
            catch (JsonException e)
            {
                LogV2.LogError("Cant parse SOTD config " + e.Message);
            }
            return _configSOTD ??= new ABTestSongOfTheDay();
        }
    }

    public SongSuggestionOption SongSuggestionOption => songSuggestionOption ??=
        AbtestController.Instance.GetOptionAb(ABName.AB_SONG_SUGGESTION) < 0
            ? new SongSuggestionOption()
            : SongSuggestionOption.Parse(AbtestController.Instance.GetDataOptionAb(ABName.AB_SONG_SUGGESTION));

    /// <summary>Long notes vibrate where the player's test says so and the device can; no device has said yet that it can.</summary>
    public bool UseLongNoteHaptic
    {
        get
        {
            isABLongNoteHaptic ??= AbtestController.Instance.GetOptionAb(ABName.AB_LONG_NOTE_HAPTIC);
            return isABLongNoteHaptic >= 0 && isLongNoteHapticSupport;
        }
    }

    /// <summary>The vibration pattern of long notes, as text.</summary>
    public string? LongNoteDefaultAHAP => longNotePattern.Value;

    /// <summary>Whether a song's speed leaves its pitch alone; drawn once for each player.</summary>
    public bool GetEffectAudio()
    {
        if (configs is { abTestChangePitchGameplay: not -1 } tuned) return tuned.abTestChangePitchGameplay == 0;
        if (!Preferences.Has(PreferenceKeys.EffectAudioPitch))
            Preferences.SetInt(PreferenceKeys.EffectAudioPitch, Random.Shared.Next(100) < (configs?.abTestChangePitchGameplayPercent ?? 100) ? 1 : 0);
        return Preferences.GetInt(PreferenceKeys.EffectAudioPitch) == 0;
    }

    private static string? ReadLongNotePattern()
    {
        var pattern = ShippedTables.Text(LongNotePattern);
        if (pattern == null) LogV2.Log(LogV2Type.LOG_CONFIG, "xxx no file: " + LongNotePattern);
        return pattern;
    }
}
