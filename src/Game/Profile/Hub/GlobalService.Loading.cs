namespace Game.Profile;

// What the loading screen and the background take from the song.
public partial class GlobalService
{
    private const int LoadingIcons = 30;
    private const int IconsShown = 5;

    private readonly List<int> listLoadingIconId = [];

    public int MaxBPM = 170;
    public int MinBPM = 60;
    public float MinSpeed = 0.62f;

    /// <summary>Smaller than the other end: fast songs calm the background down.</summary>
    public float MaxSpeed = 0.075f;

    public int SongBPM { get; private set; }

    /// <summary>How fast the background moves.</summary>
    public float speedChangeBG { get; private set; }

    public void CalcSpeedAnimBG(int bpm)
    {
        SongBPM = Math.Clamp(bpm, MinBPM, MaxBPM);
        speedChangeBG = float.Lerp(MinSpeed, MaxSpeed, (SongBPM - MinBPM) / (float)(MaxBPM - MinBPM));
    }

    /// <summary>Draws the pictures of the loading screen anew.</summary>
    public void RandomLoadingIcon()
    {
        listLoadingIconId.Clear();
        while (listLoadingIconId.Count < IconsShown)
        {
            var id = Random.Shared.Next(1, LoadingIcons + 1);
            if (!listLoadingIconId.Contains(id)) listLoadingIconId.Add(id);
        }
    }

    /// <summary>Draws them once a run.</summary>
    public void CheckRandomLoadingIcon()
    {
        if (listLoadingIconId.Count == 0) RandomLoadingIcon();
    }

    public int GetLoadingIcon(int position) => position >= 0 && position < listLoadingIconId.Count ? listLoadingIconId[position] : 1;
}
