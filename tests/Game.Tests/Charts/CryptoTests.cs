/*
 * Takes a small note file through CryptoHelper and back, and makes sure that a file short of its
 * last byte ends in a CryptographicException instead of a wrong result.
 */
using System.Security.Cryptography;
using Game.Charts;

namespace Game.Tests.Charts;

public class CryptoTests
{
    [Fact]
    public void An_enciphered_file_comes_back_and_a_damaged_one_fails()
    {
        var plain = new NoteFileBuilder().Track("main").Note(96, 0, 120).Build();
        var enciphered = CryptoHelper.EnCryptMidiFile(plain);

        CryptoHelper.DeCryptMidiFile(enciphered).ShouldBe(plain);
        Should.Throw<CryptographicException>(() => CryptoHelper.DeCryptMidiFile(enciphered[..^1]));
        Should.Throw<CryptographicException>(() => CryptoHelper.AES_Decrypt(enciphered, new byte[32]));
    }
}
