namespace Game.LiveOps;

// The word's letters: those the player has found, and those that are left.
public partial class WordHuntManager
{
    /// <summary>A letter was found since the banner last told of one.</summary>
    private bool hasUpdate;

    public event Action<WordHuntManager, WordHuntEventArgs>? OnCollected;

    public event Action<WordHuntManager, WordHuntEventArgs>? OnCompleted;

    public int HuntedLettersCount => huntedLetters.Count;

    public string GetFullWord() => word;

    public bool IsCollectedAllWords() => word.Length > 0 && huntedLetters.Count == word.Length;

    /// <returns>Whether the word still needed the letter.</returns>
    public bool Collect(string letter)
    {
        if (!GetLettersToCollect().letters.Contains(letter)) return false;
        huntedLetters.Add(letter);
        hasUpdate = true;
        LogV2.Log("Collect " + letter);
        var args = new WordHuntEventArgs(word, huntedLetters);
        OnCollected?.Invoke(this, args);
        if (!IsCollectedAllWords()) return true;
        LogV2.Log("Complete " + word);
        OnCompleted?.Invoke(this, args);
        return true;
    }

    /// <summary>The letters that are left, each with its place in the word.</summary>
    public (List<int> positions, List<string> letters) GetLettersToCollect()
    {
        var positions = Enumerable.Range(0, word.Length).ToList();
        foreach (var found in huntedLetters)
        {
            var at = positions.FindIndex(place => word[place].ToString() == found);
            if (at >= 0) positions.RemoveAt(at);
        }
        return (positions, positions.ConvertAll(place => word[place].ToString()));
    }
}
