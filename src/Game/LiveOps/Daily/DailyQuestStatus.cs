namespace Game.LiveOps;

public enum DailyQuestStatus
{
    Running = 0,
    Finished = 1,
    Claimed = 2,
    Lock = 3,
}
