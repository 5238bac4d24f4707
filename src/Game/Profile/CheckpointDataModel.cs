namespace Game.Profile;

/// <summary>The best checkpoint reached on one song.</summary>
public class CheckpointDataModel(string songId, int score, int star)
{
    public string songId = songId;
    public int score = score;
    public int star = star;
}
