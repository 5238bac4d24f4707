using System.Collections.Concurrent;
using Stage;
using Stage.Sound;
using Stage.Storage;

namespace Game.Core;

/// <summary>The sounds that ship with the game, decoded once, by the names of their files in assets/sounds.</summary>
public static class SoundBank
{
    private static readonly ConcurrentDictionary<string, Lazy<Clip?>> clips = new();

    /// <summary>The sound of that name; null, with a line in the log, when it is missing or damaged.</summary>
    public static Clip? Get(string name) => clips.GetOrAdd(name, static name => new Lazy<Clip?>(() => Load(name))).Value;

    /// <summary>Decodes on a worker thread what will be wanted in the middle of a game.</summary>
    public static Task Preload(IReadOnlyList<string> names) => Task.Run(() =>
    {
        foreach (var name in names)
            Get(name);
    });

    private static Clip? Load(string name)
    {
        if (Resources.Bytes("sounds/" + name) is not { } bytes)
        {
            Log.Warning("sound", $"There is no sound \"{name}\"");
            return null;
        }

        try
        {
            return Clip.Open(name, bytes);
        }
        catch (InvalidDataException e)
        {
            Log.Exception("sound", e, $"Loading the sound \"{name}\"");
            return null;
        }
    }
}
