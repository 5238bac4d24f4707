namespace Game.LiveOps;

/// <summary>A letter of the word hunt that a song shows.</summary>
public sealed class LetterShownInfo
{
    /// <summary>Its place in the word.</summary>
    public int index;
    public string letter = "";
    public float timeAppear;
    public TileWord.WordPosEnum position;
}
