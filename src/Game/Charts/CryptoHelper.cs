using System.Security.Cryptography;
using System.Text;

namespace Game.Charts;

/// <summary>Deciphers note files in memory, and enciphers them for the tools that make songs.</summary>
public static class CryptoHelper
{
    private const int ITERATIONS = 1000;
    private const int KEY_LENGTH = 32;
    private const int VECTOR_LENGTH = 16;

    /// <summary>The plain note file. Its name tells whether it is enciphered.</summary>
    public static byte[] Open(byte[] data, string name) =>
        name.Contains("encrypted") || name.Contains(".bin") ? DeCryptMidiFile(data) : data;

    /// <summary>The plain note file. Throws when the bytes were not enciphered with the game's key.</summary>
    public static byte[] DeCryptMidiFile(byte[] data) => AES_Decrypt(data, Password());

    public static byte[] EnCryptMidiFile(byte[] data)
    {
        using var aes = Cipher(Password(), out var vector);
        return aes.EncryptCbc(data, vector);
    }

    public static byte[] AES_Decrypt(byte[] data, byte[] password)
    {
        using var aes = Cipher(password, out var vector);
        return aes.DecryptCbc(data, vector);
    }

    private static byte[] Password() => SHA256.HashData(Encoding.UTF8.GetBytes(GlobalKey.GetMidiKey()));

    private static Aes Cipher(byte[] password, out byte[] vector)
    {
        // Key and vector are one derived stream, so the files need not carry the vector.
        var derived = Rfc2898DeriveBytes.Pbkdf2(password, GlobalKey.GetMidiSalt(), ITERATIONS, HashAlgorithmName.SHA1, KEY_LENGTH + VECTOR_LENGTH);
        vector = derived[KEY_LENGTH..];
        var aes = Aes.Create();
        aes.Key = derived[..KEY_LENGTH];
        return aes;
    }
}
