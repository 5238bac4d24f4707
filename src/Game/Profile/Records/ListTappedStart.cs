namespace Game.Profile;

/// <summary>The songs that were ever started.</summary>
public class ListTappedStart
{
    public List<int> songs = [];
}
