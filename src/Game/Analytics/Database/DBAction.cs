namespace Game.Analytics;

/// <summary>Something to write into the local database when there is time for it.</summary>
public interface DBAction
{
    void DoAction();
}
