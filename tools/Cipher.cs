#:project ../src/Game/Game.csproj
#:property OutputPath=bin/Cipher/
// Turns the game's enciphered files into plain ones and back, with the keys of this build:
//   dotnet run tools/Cipher.cs -- decode-notes assets/local_song/song.bin song.mid
using System.Text;
using Game.Charts;
using Game.Core;

if (args is not [var task, var from, var to])
{
    Console.Error.WriteLine("usage: Cipher (decode-notes | encode-notes | decode-text | encode-text) FROM TO");
    return 1;
}

var bytes = File.ReadAllBytes(from);
File.WriteAllBytes(to, task switch
{
    "decode-notes" => CryptoHelper.DeCryptMidiFile(bytes),
    "encode-notes" => CryptoHelper.EnCryptMidiFile(bytes),
    "decode-text" => Encoding.UTF8.GetBytes(FileUtilities.DecodeData(Encoding.UTF8.GetString(bytes))),
    "encode-text" => Encoding.UTF8.GetBytes(FileUtilities.EncodeData(Encoding.UTF8.GetString(bytes))),
    _ => throw new ArgumentException($"No task is called {task}"),
});
return 0;
