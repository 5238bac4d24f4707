using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>The word of the day, whose letters the player collects during songs.</summary>
public partial class WordHuntManager : Component
{
    private const double intervalPerCycle = 24 * 60 * 60;
    private readonly List<string> huntedLetters = [];
    private string word = "";

    /// <summary>None until the game has a word hunt.</summary>
    public static WordHuntManager? instance { get; private set; }

    public event Action<WordHuntManager, WordHuntEventArgs>? OnWordGenerated;

    /// <summary>Once a day: the next day of the reward week, and the next word.</summary>
    public void GenenateNewCycleIfNeeded()
    {
        var started = PlayerDataService.Instance.GetPlayerData().WordHuntLastCycleTime;
        if ((TimeManager.Instance.GameTime - started).TotalSeconds < intervalPerCycle) return;
        PlayerDataService.Instance.IncreaseWordHuntCycle();
        GenerateNewWord();
    }

    /// <summary>The word after the current one; the first after the last.</summary>
    public void GenerateNewWord()
    {
        var words = ABTestManager.Instance.ABTestWordHunt.words ?? [];
        if (words.Length == 0) return;
        var at = Array.FindIndex(words, known => known.Equals(word, StringComparison.OrdinalIgnoreCase));
        word = words[(at + 1) % words.Length].ToUpperInvariant();
        huntedLetters.Clear();
        LogV2.Log("Generate " + word);
        OnWordGenerated?.Invoke(this, new WordHuntEventArgs(word, huntedLetters));
    }

    protected override void Created() => instance ??= this;

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }
}
