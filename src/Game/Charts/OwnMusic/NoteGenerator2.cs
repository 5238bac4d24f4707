using System.Collections;
using Stage.Routines;
using Stage.Sound;

namespace Game.Charts.OwnMusic;

/// <summary>Listens to one audio file and finds what could be tiles in it.</summary>
public static class NoteGenerator2
{
    /// <summary>Seconds below which a sound is no song.</summary>
    private const double SHORTEST_SONG = 30;

    /// <summary>Answers once: with the clip, its stretches and its beats per minute, or with an error.</summary>
    public static IEnumerator IGetNoteData(string path, Action<Clip, List<PeakSampleInfo>, int> onComplete, Action<string> onError)
    {
        // The screen that covers the wait must be seen before the work begins.
        yield return Wait.RealSeconds(1);

        Clip? clip = null;
        yield return ClipFile.Load(path, loaded => clip = loaded, onError);
        if (clip == null) yield break;

        path = ClipFile.WithPrefix(path);
        if (clip.Length < SHORTEST_SONG)
        {
            onError("====> Get clip info error!\n" + path);
            yield break;
        }

        var analysis = Task.Run(() =>
        {
            var audio = new AudioInfo(path, clip);
            return (peaks: audio.GeneratePeaks(), audio.BPM);
        });
        yield return Task.WhenAny(analysis);
        if (analysis.IsCompletedSuccessfully)
        {
            onComplete(clip, analysis.Result.peaks, analysis.Result.BPM);
            yield break;
        }
        LogV2.LogError($"Charting {path}: {analysis.Exception}");
        onError("====> Init audio info error!\n" + path);
    }
}
