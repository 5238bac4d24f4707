namespace Game.Content;

/// <summary>Which of the songs asked about may be played.</summary>
public sealed class LicenseCheckResponse : IResponse
{
    public int total;
    public List<string> data = [];

    public int ResponseCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}
