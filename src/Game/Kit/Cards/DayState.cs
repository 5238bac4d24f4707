namespace Game.Kit;

public enum DayState
{
    Later,
    Today,
    Taken,
}
