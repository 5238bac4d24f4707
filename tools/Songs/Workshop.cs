using System.Collections.Concurrent;
using Songs.Charts;
using Songs.Effects;
using Songs.Music;
using Songs.Recordings;
using Songs.Scores;

namespace Songs;

/// <summary>Finds the scores, makes from each its chart and its recording, and says what came out.</summary>
public static class Workshop
{
    /// <summary>Recordings made at a time; the rest of the machine is left to others.</summary>
    private const int AtOnce = 3;

    public static int Run(string[] arguments)
    {
        bool chartsOnly = arguments.Contains("--charts");
        string[] names = [.. arguments.Where(argument => !argument.StartsWith('-'))];
        string assets = FindAssets();
        IReadOnlyDictionary<string, Band> bands = ScoreReader.ReadBands(Path.Combine(assets, "scores", "_bands.txt"));
        Score[] scores = ReadScores(Path.Combine(assets, "scores"), bands);
        if (arguments.Contains("--melody"))
        {
            PrintMelody(scores.Single(score => score.Slug == names[0]));
            return 0;
        }

        bool isChosen(string name) => names.Length == 0 || names.Contains(name);
        bool allHeard = MakeSongs(scores, isChosen, chartsOnly, assets);
        if (!chartsOnly)
            MakeSounds(Path.Combine(assets, "sounds"), bands, isChosen);

        return allHeard ? 0 : 1;
    }

    private static bool MakeSongs(Score[] scores, Func<string, bool> isChosen, bool chartsOnly, string assets)
    {
        string songs = Path.Combine(assets, "local_song");
        var charts = new ConcurrentBag<Chart>();
        int strayTiles = 0;
        Parallel.ForEach(scores, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, score =>
        {
            Performance performance = Arranger.Play(score);
            Chart chart = Chart.Make(performance);
            charts.Add(chart);
            if (!isChosen(score.Slug))
                return;

            File.WriteAllBytes(Path.Combine(songs, score.ChartFile), ChartFile.Write(chart));
            Console.WriteLine(Describe(chart));
            if (chartsOnly)
                return;

            string recording = Path.Combine(songs, score.Slug + ".ogg");
            Recording.Save(performance, recording);
            double[] strays = OnsetCheck.FindStrayTiles(chart, recording);
            Interlocked.Add(ref strayTiles, strays.Length);
            foreach (double at in strays)
                Console.WriteLine($"    {score.Slug}: no note is heard at the tile of {at:0.000} s");
        });

        SongTable.Write(charts, Path.Combine(assets, "tables", "songs.json"));
        return strayTiles == 0;
    }

    /// <summary>The short sounds come from one file of recipes, the music of the menus from scores beside it.</summary>
    private static void MakeSounds(string folder, IReadOnlyDictionary<string, Band> bands, Func<string, bool> isChosen)
    {
        IReadOnlyList<Effect> effects = EffectReader.Read(Path.Combine(folder, "_effects.txt"));
        for (int i = 0; i < effects.Count; i++)
        {
            if (isChosen(effects[i].Name))
                EffectMaker.Make(effects[i], i, Path.Combine(folder, effects[i].Name + ".ogg"));
        }

        foreach (Score score in ReadScores(folder, bands).Where(score => isChosen(score.Slug)))
            Recording.Save(Arranger.Play(score), Path.Combine(folder, score.Slug + ".ogg"));
    }

    private static Score[] ReadScores(string folder, IReadOnlyDictionary<string, Band> bands) =>
        [.. Directory.GetFiles(folder, "*.txt")
            .Where(path => !Path.GetFileName(path).StartsWith('_'))
            .Select(path => ScoreReader.Read(path, bands))
            .OrderBy(score => score.Number)];

    private static void PrintMelody(Score score)
    {
        foreach (Tone tone in Arranger.Play(score).Melody)
            Console.WriteLine(FormattableString.Invariant($"{tone.At:0.####}\t{tone.Length:0.####}\t{tone.Key}"));
    }

    private static string Describe(Chart chart)
    {
        Score score = chart.Score;
        double[] times = [.. chart.Tiles.Select(tile => chart.SecondsAt(tile.At))];
        double[] gaps = [.. times.Zip(times.Skip(1), (a, b) => b - a)];
        string shapes = string.Join(", ", chart.Tiles.GroupBy(tile => tile.Shape).OrderBy(group => group.Key).Select(group => $"{group.Count()} {group.Key}"));
        return $"{score.Number,3} {score.Slug,-24} {chart.Performance.Tempo.SecondsAt(chart.Performance.Length),5:0.0} s, first tile {times[0]:0.00}, " +
            $"last {times[^1]:0.0}, gaps {gaps.Min():0.00} to {gaps.Max():0.00}, {times.Length / (times[^1] - times[0]):0.0} tiles/s: {shapes}, {chart.Tiles.Count(tile => tile.Doubled)} doubled, {chart.Tiles.Count(tile => tile.Voice != null)} voices";
    }

    private static string FindAssets()
    {
        for (DirectoryInfo? folder = new(Directory.GetCurrentDirectory()); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Chordara.slnx")))
                return Path.Combine(folder.FullName, "assets");
        }

        throw new DirectoryNotFoundException("run this inside the project's folder");
    }
}
