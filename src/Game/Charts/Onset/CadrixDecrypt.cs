/*
 * Opens and makes signed, enciphered messages with one 32-byte key, which both methods take as
 * Base64url text. The key's first half signs with HMAC-SHA256 and its second half enciphers with
 * AES-CBC. Encrypt joins version, eight zero bytes, vector, cipher text and signature, and Decrypt
 * checks that layout and the signature before it deciphers.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Game.Charts.Onset;

/// <summary>Opens and makes the Fernet tokens in which onset analyses travel. A token never expires.</summary>
public static class CadrixDecrypt
{
    private const byte VERSION = 0x80;
    private const int VECTOR_START = 9;
    private const int CIPHER_START = 25;
    private const int HMAC_LENGTH = 32;
    private const int HALF_KEY = 16;

    public static byte[] Decrypt(ReadOnlySpan<byte> message, string token)
    {
        try
        {
            var key = Base64Url.DecodeFromChars(token);
            var bytes = Base64Url.DecodeFromUtf8(message);
            // The lengths are tested before anything is sliced: 25 bytes ahead of the cipher text
            // and 32 of signature make 57 the least that the ranges below need.
            if (key.Length != 2 * HALF_KEY || bytes.Length < CIPHER_START + HMAC_LENGTH || bytes[0] != VERSION)
                throw new CryptographicException("Not a token of this kind");

            var signed = bytes.AsSpan(0, bytes.Length - HMAC_LENGTH);
            if (!CryptographicOperations.FixedTimeEquals(HMACSHA256.HashData(key.AsSpan(0, HALF_KEY), signed), bytes.AsSpan(signed.Length)))
                throw new CryptographicException("The signature does not match");

            using var aes = Aes.Create();
            aes.Key = key[HALF_KEY..];
            return aes.DecryptCbc(signed[CIPHER_START..], signed[VECTOR_START..CIPHER_START]);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            // Malformed Base64url, a wrong key and a changed byte all end in this one exception,
            // so a caller cannot tell them apart.
            throw new NoteDecryptionException("Unable to decrypt file");
        }
    }

    public static byte[] Encrypt(byte[] plain, string token)
    {
        var key = Base64Url.DecodeFromChars(token);
        using var aes = Aes.Create();
        aes.Key = key[HALF_KEY..];
        // Drawn from the content, so that equal songs make equal files.
        var vector = HMACSHA256.HashData(key.AsSpan(0, HALF_KEY), plain)[..(CIPHER_START - VECTOR_START)];
        byte[] signed = [VERSION, .. new byte[VECTOR_START - 1], .. vector, .. aes.EncryptCbc(plain, vector)];
        return Encoding.ASCII.GetBytes(Base64Url.EncodeToString([.. signed, .. HMACSHA256.HashData(key.AsSpan(0, HALF_KEY), signed)]));
    }
}
