using System.Diagnostics.CodeAnalysis;

namespace Game.Content;

/// <summary>The answer of the content client: data, or the reason why there is none.</summary>
public sealed class SdkResponse<T> where T : class
{
    public SdkResponse(T data)
    {
        ResultCode = ResultCode.Success;
        Data = data;
    }

    public SdkResponse(ResultCode code, string? error)
    {
        if (code < ResultCode.UnknownError) throw new ArgumentOutOfRangeException(nameof(code), code, "A success carries data.");
        ResultCode = code;
        ErrorMessage = error ?? "";
    }

    public ResultCode ResultCode { get; }

    [MemberNotNullWhen(true, nameof(Data))]
    public bool IsSuccess => Data != null;

    public string ErrorMessage { get; } = "";

    public T? Data { get; }
}
