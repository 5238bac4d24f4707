namespace Game.Music;

/// <summary>How much of a song's preview is there, from 0 to 1.</summary>
public sealed class PreviewTypeCallBack
{
    public int id = -1;
    public float progress;
}
