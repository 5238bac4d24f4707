using Game.Config;
using Stage.Frame;

namespace Game.Profile;

/// <summary>One mission and how far it has come.</summary>
public partial class Quest
{
    /// <summary>A mission has just been completed.</summary>
    public static event Action<Quest>? Completed;

    public int packId;
    public QuestType questType;
    public float requirement;
    public QuestReward rewards = new();
    public float count;

    /// <summary>The artist or song that the mission names, if any.</summary>
    public string valueForQuest = "";

    public float Progress => Math.Min(1, count / requirement);

    public bool IsCompleted() => count >= requirement;

    /// <summary>Adds to the progress; false for a mission that was completed before.</summary>
    public bool Count(float amount)
    {
        if (IsCompleted()) return false;
        Reach(count + amount);
        return true;
    }

    /// <summary>Raises the progress to the amount; false when that changes nothing.</summary>
    public bool Set(float amount)
    {
        if (amount <= count || IsCompleted()) return false;
        Reach(amount);
        return true;
    }

    private void Reach(float amount)
    {
        count = amount;
        if (IsCompleted()) Fault.Raise(Completed, this);
    }
}
