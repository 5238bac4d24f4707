namespace Game.Config;

/// <summary>Which parts the first run has: choosing genres, phases, free revives.</summary>
public class TutorialFlowConfig
{
    public bool genreSelect;
    public bool newSong1m;
    public bool phases;
    public bool freeRecmd;
    public bool skipTutorial;
    public bool freeRevive;
    public int resultScreen;

    /// <summary>The song list is put in order by what the new player chose.</summary>
    public bool NeedRearrange => genreSelect || freeRecmd;
}
