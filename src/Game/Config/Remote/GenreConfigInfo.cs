namespace Game.Config;

/// <summary>One genre with its pictures.</summary>
public class GenreConfigInfo
{
    public string genre = "";
    public string coverPath = "";
    public string iconPath = "";
    public string iconrectPath = "";
    public string songCover = "";
    public string order = "1000";
    public string name = "";
    public string? playlistId;

    /// <summary>The n-th of the order numbers, which a vertical bar separates; 1000 when there is none.</summary>
    public int GetOrder(int position)
    {
        var parts = order.Split('|');
        if (position == 1 && parts.Length >= 2 && int.TryParse(parts[1], out var second)) return second;
        return int.TryParse(parts[0], out var first) ? first : 1000;
    }
}
