using System.Security.Cryptography;

namespace Server.Accounts;

/// <summary>What is kept of a passphrase: a salt and a slow hash, from which nobody gets it back.</summary>
/// <remarks>However many sign in at once, half of the machine stays free for those who play.</remarks>
internal sealed record Passphrase(byte[] Salt, byte[] Hash)
{
    private const int Rounds = 210_000, SaltBytes = 16, HashBytes = 32;

    private static readonly SemaphoreSlim free = new(Math.Max(1, Environment.ProcessorCount / 2));

    /// <summary>Fits none. Checking it takes as long as any other, so that nobody learns which names exist.</summary>
    public static Passphrase None { get; } = new(new byte[SaltBytes], new byte[HashBytes]);

    public static async Task<Passphrase> Of(string text)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        return new Passphrase(salt, await Derive(text, salt).ConfigureAwait(false));
    }

    public async Task<bool> Fits(string text) => CryptographicOperations.FixedTimeEquals(await Derive(text, Salt).ConfigureAwait(false), Hash);

    private static async Task<byte[]> Derive(string text, byte[] salt)
    {
        await free.WaitAsync().ConfigureAwait(false);
        try
        {
            return Rfc2898DeriveBytes.Pbkdf2(text, salt, Rounds, HashAlgorithmName.SHA512, HashBytes);
        }
        finally
        {
            free.Release();
        }
    }
}
