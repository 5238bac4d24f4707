using System.Security.Cryptography;
using System.Text;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>The digits that lead out of kid mode. Only their salted hash is kept.</summary>
internal static class Pin
{
    public const int Length = 4;

    private const string Key = "KID_MODE_PIN";
    private const int Rounds = 100_000, Bytes = 32;

    public static bool IsSet => Kept.Length == 2;

    private static string[] Kept => Preferences.GetText(Key).Split(':', StringSplitOptions.RemoveEmptyEntries);

    public static void Keep(string digits)
    {
        var salt = RandomNumberGenerator.GetBytes(Bytes / 2);
        Preferences.SetText(Key, Convert.ToHexString(salt) + ":" + Convert.ToHexString(Hash(digits, salt)));
        Preferences.FlushAside();
    }

    public static bool Fits(string digits)
    {
        if (Kept is not [var salt, var hash]) return false;
        try
        {
            return CryptographicOperations.FixedTimeEquals(Hash(digits, Convert.FromHexString(salt)), Convert.FromHexString(hash));
        }
        catch (FormatException)
        {
            return false;
        }
    }

    private static byte[] Hash(string digits, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(Encoding.ASCII.GetBytes(digits), salt, Rounds, HashAlgorithmName.SHA256, Bytes);
}
