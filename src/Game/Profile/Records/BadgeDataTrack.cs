namespace Game.Profile;

/// <summary>The totals that badges are measured on, or what one song adds to them.</summary>
public class BadgeDataTrack
{
    public int totalSongUnique;
    public int totalSongUnique3Star;
    public int totalperfectNote;
    public int totalMissNote;
    public int totalReive;

    public BadgeDataTrack()
    {
    }

    public BadgeDataTrack(int star, int perfectNote, int missNote, int totalRevive)
    {
        totalSongUnique = 1;
        totalSongUnique3Star = star == 3 ? 1 : 0;
        totalperfectNote = perfectNote;
        totalMissNote = missNote;
        totalReive = totalRevive;
    }

    public void UpdateData(BadgeDataTrack dataUpdate)
    {
        totalSongUnique = dataUpdate.totalSongUnique;
        totalSongUnique3Star = dataUpdate.totalSongUnique3Star;
        totalperfectNote = dataUpdate.totalperfectNote;
        totalMissNote = dataUpdate.totalMissNote;
        totalReive = dataUpdate.totalReive;
    }
}
