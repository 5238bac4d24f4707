namespace Game.Profile;

/// <summary>A balance before and after it changed.</summary>
public class ChangedData(int oldData, int newData)
{
    public int OldData { get; set; } = oldData;

    public int NewData { get; set; } = newData;

    public int AddedData => NewData - OldData;
}
