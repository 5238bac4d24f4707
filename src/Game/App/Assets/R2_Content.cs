using System.Text;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;

namespace Game.App;

/// <summary>Turns bytes into what was asked for. Can run on any thread.</summary>
internal static class R2_Content
{
    private static readonly Dictionary<Type, string[]> endings = new()
    {
        [typeof(Picture)] = [".png", ".webp", ".jpg", ".jpeg"],
        [typeof(Sprite)] = [".png", ".webp", ".jpg", ".jpeg"],
        [typeof(Clip)] = [".ogg", ".mp3", ".wav"],
        [typeof(string)] = [".txt", ".json", ".csv"],
        [typeof(Node)] = [".template"],
    };

    /// <exception cref="InvalidDataException">The bytes are something else, or the type is none that can be loaded.</exception>
    public static object Decode(Type type, string name, byte[] bytes)
    {
        if (type == typeof(byte[]))
            return bytes;
        if (type == typeof(string))
            return new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd();
        if (type == typeof(Picture))
            return Picture.Decode(bytes);
        if (type == typeof(Sprite))
            return new Sprite(Picture.Decode(bytes)) { Name = name };
        if (type == typeof(Clip))
            return Clip.Decode(name, bytes);
        if (type == typeof(AssetBundle))
            return AssetBundle.Open(bytes);
        throw new InvalidDataException($"Unsupported load type <{type.Name}>");
    }

    /// <summary>Whether a file of that name holds the type.</summary>
    public static bool IsOfType(string fileName, Type type) =>
        type == typeof(byte[]) || (endings.TryGetValue(type, out var fitting) && fitting.Contains(Path.GetExtension(fileName).ToLowerInvariant()));
}
