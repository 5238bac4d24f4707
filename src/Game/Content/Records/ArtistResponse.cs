namespace Game.Content;

/// <summary>One page of artists.</summary>
public sealed class ArtistResponse : IResponse
{
    public List<Artist> data = [];
    public Paging paging = new();

    /// <summary>How many artists there are on all pages.</summary>
    public int total;

    public int ResponseCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}
