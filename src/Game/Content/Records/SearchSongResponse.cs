namespace Game.Content;

/// <summary>One page of songs.</summary>
public sealed class SearchSongResponse : IResponse
{
    public List<SongData> data = [];
    public Paging paging = new();

    /// <summary>How many songs there are on all pages.</summary>
    public int total;

    public int ResponseCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}
