using System.Security.Cryptography;
using System.Text;
using Stage.Storage;

namespace Server;

/// <summary>Gives out texts that only this server can have made, each for one purpose and for a time. They stay good over a restart.</summary>
public sealed class Tickets
{
    private const int KeyBytes = 32;

    private readonly byte[] key;

    public Tickets(string folder)
    {
        var file = Path.Combine(folder, "tickets.key");
        if (SafeFile.Read(file) is { Length: KeyBytes } kept)
        {
            key = kept;
            return;
        }
        SafeFile.Write(file, key = RandomNumberGenerator.GetBytes(KeyBytes));
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    /// <param name="owner">Whom or what it stands for; it comes back from <see cref="Check"/>.</param>
    public string Make(string purpose, string owner, TimeSpan goodFor)
    {
        var said = $"{DateTimeOffset.UtcNow.Add(goodFor).ToUnixTimeSeconds()}.{Convert.ToHexString(Encoding.UTF8.GetBytes(owner))}";
        return $"{said}.{Sign(purpose, said)}";
    }

    /// <returns>The owner; null for a ticket that is forged, for something else or out of date.</returns>
    public string? Check(string purpose, string? ticket)
    {
        if (ticket?.Split('.') is not [var until, var owner, var signature] || ticket.Length > 1000) return null;
        if (!CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(signature), Encoding.ASCII.GetBytes(Sign(purpose, $"{until}.{owner}")))) return null;
        return long.Parse(until) > DateTimeOffset.UtcNow.ToUnixTimeSeconds() ? Encoding.UTF8.GetString(Convert.FromHexString(owner)) : null;
    }

    private string Sign(string purpose, string said) => Convert.ToHexString(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"{purpose}:{said}")));
}
