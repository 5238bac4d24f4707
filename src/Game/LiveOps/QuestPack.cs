namespace Game.LiveOps;

/// <summary>The missions that run together.</summary>
public partial class QuestPack
{
    public List<Quest> quests = [];

    /// <summary>The reward template that was drawn for the pack; -1 for a pack from the table.</summary>
    public int previousPack = -1;
}
