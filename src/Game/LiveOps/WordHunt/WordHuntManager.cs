using System.Collections;
using Game.Config;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;

namespace Game.LiveOps;

/// <summary>The word of the day, whose letters the player collects during songs.</summary>
public partial class WordHuntManager : Component
{
    /// <summary>Seconds that a word has.</summary>
    private const double intervalPerCycle = 24 * 60 * 60;

    private const string wordCollectionAsset = "word_hunt_words";
    private readonly List<string> huntedLetters = [];
    private List<string> wordDatabase = [];
    private string word = "";

    /// <summary>None until the game has a word hunt.</summary>
    public static WordHuntManager? instance { get; private set; }

    /// <summary>The profile keeps the new word.</summary>
    public event Action<WordHuntManager, WordHuntEventArgs>? OnWordGenerated;

    /// <summary>When the next word comes.</summary>
    public DateTime NextWordAt => LastCycleTime.AddSeconds(intervalPerCycle);

    private static DateTime Now => TimeManager.Instance.GameTime;

    private static DateTime LastCycleTime => Player.WordHuntLastCycleTime;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>Goes on with the player's word and the letters found so far.</summary>
    public void Init(string? word, List<string>? letters)
    {
        this.word = word ?? "";
        huntedLetters.Clear();
        huntedLetters.AddRange(letters ?? []);
        LogV2.Log($"Current word: {word}, hunted letters: {string.Join(", ", huntedLetters)}");
        wordDatabase = ABTestManager.Instance.ABTestWordHunt is { enabled: true, words: { Length: > 0 } words } ? [.. words]
            : [.. (ShippedTables.Text(wordCollectionAsset) ?? "").Split('\n', StringSplitOptions.TrimEntries).TakeWhile(static line => line.Length > 0)];
        RefreshText();
        GenenateNewCycleIfNeeded();
    }

    /// <summary>Once a day: the next day of the reward week, and the next word.</summary>
    public void GenenateNewCycleIfNeeded()
    {
        // A clock that was ahead is not to hold the next word back until that date comes.
        if (LastCycleTime > Now) Player.WordHuntLastCycleTime = Now.Date;
        if (wordDatabase.Count == 0) return;
        if (IsLastCycleEnded()) PlayerDataService.Instance.IncreaseWordHuntCycle();
        else if (word.Length > 0) return;
        GenerateNewWord();
    }

    public bool IsLastCycleEnded() => (Now - LastCycleTime).TotalSeconds >= intervalPerCycle;

    /// <summary>The word after the current one; the first after the last.</summary>
    public void GenerateNewWord()
    {
        if (wordDatabase.Count == 0) return;
        var at = wordDatabase.FindIndex(known => known.Equals(word, StringComparison.OrdinalIgnoreCase));
        word = wordDatabase[(at + 1) % wordDatabase.Count].ToUpperInvariant();
        huntedLetters.Clear();
        LogV2.Log("Generate " + word);
        RefreshText();
        OnWordGenerated?.Invoke(this, new WordHuntEventArgs(word, huntedLetters));
        Player.NeedSave();
    }

    protected override void Created()
    {
        instance ??= this;
        OnWordGenerated += KeepWord;
        PlayerDataService.Instance.Replaced += FollowProfile;
    }

    protected override void Started() => Run(Begin());

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
        if (PlayerDataService.IsInstanceValid()) PlayerDataService.Instance.Replaced -= FollowProfile;
    }

    private static void KeepWord(WordHuntManager sender, WordHuntEventArgs args)
    {
        Player.huntingWord = args.word;
        Player.huntedLetters = args.huntedLetters;
        Player.WordHuntLastCycleTime = Now.Date;
    }

    private void FollowProfile()
    {
        if (!ABTestManager.Instance.ABTestWordHunt.enabled) return;
        GenenateNewCycleIfNeeded();
        MessageBus.Annouce(MessageBusType.ClaimWordHunt);
    }

    private IEnumerator Begin()
    {
        // The profile has to hear of the first word.
        yield return Wait.Until(() => OnWordGenerated != null);
        Init(Player.huntingWord, Player.huntedLetters);
    }
}
