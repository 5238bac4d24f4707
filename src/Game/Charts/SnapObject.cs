namespace Game.Charts;

/// <summary>How many notes of a chart were moved when it was snapped to an audio file.</summary>
public sealed class SnapObject(string audioName = "", int totalNote = 0, int totalSnappedNote = 0, int forwardNote = 0, int backwardNote = 0)
{
    public string audioName = audioName;
    public int totalNote = totalNote;
    public int totalSnappedNote = totalSnappedNote;
    public int forwardNote = forwardNote;
    public int backwardNote = backwardNote;
}
