using Game.Profile;

namespace Game.LiveOps;

/// <summary>A kind of mission that generated packs may hold, and the goals that it may have.</summary>
public class MissionTemplate
{
    public QuestType mission;
    public List<int> values = [];
}
