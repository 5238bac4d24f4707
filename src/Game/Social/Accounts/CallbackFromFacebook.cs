namespace Game.Social;

/// <summary>How a sign-in ended.</summary>
/// <param name="result_code">1 signed in, -100 given up by the player, -102 refused.</param>
/// <param name="result">Who it is, or why not.</param>
public record CallbackFromFacebook(int result_code, string result = "")
{
    public const int SignedIn = 1, Cancelled = -100, Failed = -102;
}
