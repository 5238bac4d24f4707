using System.Security.Cryptography;
using System.Text;
using Stage;

namespace Game.Core;

/// <summary>The cipher of the saved files: AES-128-CBC in Base64, key and start vector both made from a short key text.</summary>
public static class Encryption
{
    private const int KeyLength = 16;

    public static string Encrypt(string plainText, string key) => Encrypt(Encoding.UTF8.GetBytes(plainText), key);

    public static string Encrypt(byte[] plainBytes, string key)
    {
        using var cipher = CreateCipher(key);
        return Convert.ToBase64String(cipher.EncryptCbc(plainBytes, cipher.IV));
    }

    /// <summary>False when the text was not enciphered with this key; <paramref name="plainText"/> is then the text itself.</summary>
    /// <param name="characters">How the plain text was written; UTF-8 unless told.</param>
    public static bool TryDecrypt(string encryptedText, string key, out string plainText, Encoding? characters = null)
    {
        try
        {
            using var cipher = CreateCipher(key);
            plainText = (characters ?? Encoding.UTF8).GetString(cipher.DecryptCbc(Convert.FromBase64String(encryptedText), cipher.IV));
            return true;
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            Log.Warning("", "Decode Exception: " + e.Message);
            plainText = encryptedText;
            return false;
        }
    }

    /// <summary>The plain text, or the text itself when it was not enciphered with this key.</summary>
    public static string Decrypt(string encryptedText, string key)
    {
        TryDecrypt(encryptedText, key, out var plainText);
        return plainText;
    }

    private static Aes CreateCipher(string key)
    {
        var bytes = new byte[KeyLength];
        var text = Encoding.UTF8.GetBytes(key);
        text.AsSpan(0, Math.Min(text.Length, KeyLength)).CopyTo(bytes);

        var cipher = Aes.Create();
        cipher.Key = bytes;
        cipher.IV = bytes;
        return cipher;
    }
}
