namespace Game.Profile;

/// <summary>How many videos were watched for special songs.</summary>
public class SpecialSongData
{
    public List<SpecialSongItemData> specialSongViewed = [];

    public void AddView(int songId) => Entry(songId).adsViewed++;

    public void UpdateView(int songId, int numView) => Entry(songId).adsViewed = numView;

    public int GetViewItemData(int songId) => GetItemData(songId)?.adsViewed ?? 0;

    public SpecialSongItemData? GetItemData(int songId) => specialSongViewed.Find(song => song.songId == songId);

    private SpecialSongItemData Entry(int songId)
    {
        if (GetItemData(songId) is not { } song) specialSongViewed.Add(song = new SpecialSongItemData { songId = songId });
        return song;
    }
}
