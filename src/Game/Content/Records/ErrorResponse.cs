namespace Game.Content;

/// <summary>The body of a refusal.</summary>
public sealed class ErrorResponse
{
    public Error? error;

    public sealed class Error
    {
        public int code;
        public string message = "";
        public string detail = "";
    }
}
