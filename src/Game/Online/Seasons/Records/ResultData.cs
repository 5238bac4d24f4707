namespace Game.Online;

/// <summary>What the services of seasons and tournaments answer, whatever was asked.</summary>
public class ResultData
{
    /// <summary>A <see cref="ResultCode"/>, or for tournaments a <see cref="ResultCodeTour"/>.</summary>
    public int result_code = (int)ResultCode.Request_Error;

    /// <summary>What the service says about it, or why it was not reached.</summary>
    public string detail = "";

    /// <summary>Tournaments: the answer itself, as JSON.</summary>
    public string rawdata = "";
}
