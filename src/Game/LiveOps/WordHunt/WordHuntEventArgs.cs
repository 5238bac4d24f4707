namespace Game.LiveOps;

/// <summary>The state of the word hunt when something changed.</summary>
public class WordHuntEventArgs(string word, List<string> huntedLetters) : EventArgs
{
    public string word = word;
    public List<string> huntedLetters = [.. huntedLetters];

    public string LastLetterCollected => huntedLetters.Count > 0 ? huntedLetters[^1] : "";
}
