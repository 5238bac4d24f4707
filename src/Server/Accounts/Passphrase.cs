using System.Security.Cryptography;

namespace Server.Accounts;

/// <summary>What is kept of a passphrase: a salt and a slow hash, from which nobody gets it back.</summary>
internal sealed record Passphrase(byte[] Salt, byte[] Hash)
{
    private const int Rounds = 210_000, SaltBytes = 16, HashBytes = 32;

    /// <summary>Fits none. Checking it takes as long as any other, so that nobody learns which names exist.</summary>
    public static Passphrase None { get; } = new(new byte[SaltBytes], new byte[HashBytes]);

    public static Passphrase Of(string text)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        return new Passphrase(salt, Derive(text, salt));
    }

    public bool Fits(string text) => CryptographicOperations.FixedTimeEquals(Derive(text, Salt), Hash);

    private static byte[] Derive(string text, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(text, salt, Rounds, HashAlgorithmName.SHA512, HashBytes);
}
