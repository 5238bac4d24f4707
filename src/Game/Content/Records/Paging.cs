namespace Game.Content;

/// <summary>What asks for the pages around this one; empty texts at the ends.</summary>
public sealed class Paging
{
    public Cursor cursors = new();
    public string next = "";
    public string previous = "";

    public sealed class Cursor
    {
        public string after = "";
        public string before = "";
    }
}
