namespace Game.Profile;

/// <summary>The best checkpoint reached on one song.</summary>
public class CheckpointDataModel
{
    public string songId = "";
    public int score;
    public int star;

    public CheckpointDataModel()
    {
    }

    public CheckpointDataModel(string songId, int score, int star)
    {
        this.songId = songId;
        this.score = score;
        this.star = star;
    }
}
