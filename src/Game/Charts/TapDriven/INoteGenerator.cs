using Game.Config;

namespace Game.Charts.TapDriven;

/// <summary>Makes the notes of one difficulty. It answers before returning, with the notes or with an error.</summary>
public interface INoteGenerator
{
    void GenerateNotes(byte[]? source, Difficulty difficulty, Action<float, List<NoteData>>? onProgress, Action<List<NoteData>> onComplete, Action<string> onError);
}
