namespace Game.Content;

/// <summary>A reply of the service, with what the caller was told about the request.</summary>
public interface IResponse
{
    /// <summary>1000 after a success.</summary>
    int ResponseCode { get; set; }

    string ErrorMessage { get; set; }
}
