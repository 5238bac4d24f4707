using System.Collections.Concurrent;
using Songs.Charts;
using Songs.Checks;
using Songs.Effects;
using Songs.Music;
using Songs.Recordings;
using Songs.Scores;

namespace Songs;

/// <summary>Finds the scores, makes from each its chart and its recording, and says what came out.</summary>
public sealed class Workshop
{
    /// <summary>Recordings made at a time; the rest of the machine is left to others.</summary>
    private const int AtOnce = 4;

    private static readonly string[] known = ["--against", "--check", "--hear", "--listen", "--section", "--charts", "--stale", "--to"];

    private readonly string assets = FindAssets();
    private readonly Ensemble ensemble;
    private readonly Score[] scores;
    private readonly string[] names;

    private Workshop(string[] names)
    {
        this.names = names;
        ensemble = Ensemble.Read(Path.Combine(assets, "scores"));
        scores = ReadScores(Path.Combine(assets, "scores"));
    }

    private IEnumerable<Score> Chosen => scores.Where(score => IsChosen(score.Slug));

    public static int Run(string[] arguments)
    {
        var options = arguments.Where(argument => argument.StartsWith("--")).Select(argument => argument.Split('=', 2)).ToDictionary(parts => parts[0], parts => parts[^1]);
        if (options.Keys.Except(known).FirstOrDefault() is { } unknown)
            throw new FormatException($"there is no {unknown}, only {string.Join(" ", known)}; names of songs choose some, and nothing at all remakes every song");

        var workshop = new Workshop([.. arguments.Where(argument => !argument.StartsWith('-'))]);
        if (options.TryGetValue("--against", out string? work))
            return Print(workshop.Chosen.SelectMany(new WorkCheck(work).FindDifferences));
        if (options.ContainsKey("--check"))
            return Print(workshop.Chosen.SelectMany(HarmonyCheck.FindClashes));
        if (options.ContainsKey("--hear"))
            return Print(workshop.Chosen.AsParallel().SelectMany(workshop.FindFaults));
        if (options.TryGetValue("--listen", out string? file))
            return workshop.Listen(options.TryGetValue("--section", out string? number) ? int.Parse(number) : 0, file);

        bool allHeard = workshop.MakeSongs(options.ContainsKey("--charts"), options.ContainsKey("--stale"), options.GetValueOrDefault("--to"));
        if (!options.ContainsKey("--charts") && !options.ContainsKey("--stale") && !options.ContainsKey("--to"))
            workshop.MakeSounds(Path.Combine(workshop.assets, "sounds"));

        return allHeard ? 0 : 1;
    }

    private static int Print(IEnumerable<string> findings)
    {
        int found = 0;
        foreach (string finding in findings)
        {
            Console.WriteLine(finding);
            found++;
        }

        return found == 0 ? 0 : 1;
    }

    private IEnumerable<string> FindFaults(Score score) =>
        FindFaults(Chart.Make(Arranger.Play(score)), Path.Combine(assets, "local_song", score.Slug + ".ogg")).Select(fault => $"{score.Slug}: {fault}");

    private static IEnumerable<string> FindFaults(Chart chart, string recording) =>
        [.. RecordingCheck.FindFaults(recording), .. OnsetCheck.FindStrayTiles(chart, recording).Select(at => $"no note is heard at the tile of {at:0.000} s")];

    private bool IsChosen(string name) => names.Length == 0 || names.Contains(name);

    /// <summary>Records a song, or one section of it, into a file to listen to; nothing of the game changes.</summary>
    private int Listen(int section, string file)
    {
        Score score = names.Length == 1 && Chosen.SingleOrDefault() is { } found ? found : throw new FormatException("name one song to listen to");
        Recording.Save(Arranger.Play(section == 0 ? score : score.Only(section)), file);
        Console.WriteLine(RecordingCheck.Describe(file));
        return 0;
    }

    /// <param name="staleOnly">Keeps the recordings that were made from the notes as they stand.</param>
    /// <param name="folder">Where the recordings go when they are only tried out.</param>
    private bool MakeSongs(bool chartsOnly, bool staleOnly, string? folder)
    {
        string songs = Path.Combine(assets, "local_song");
        var charts = new ConcurrentBag<Chart>();
        int faults = 0;
        Parallel.ForEach(scores, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, score =>
        {
            Performance performance = Arranger.Play(score);
            Chart chart = Chart.Make(performance);
            charts.Add(chart);
            if (!IsChosen(score.Slug))
                return;

            File.WriteAllBytes(Path.Combine(songs, score.ChartFile), ChartFile.Write(chart));
            var report = new List<string> { ChartReport.Describe(chart) };
            string recording = Path.Combine(folder ?? songs, score.Slug + ".ogg");
            if (!chartsOnly && !(staleOnly && Recording.IsOf(performance, recording)))
            {
                Recording.Save(performance, recording);
                string[] found = [.. FindFaults(chart, recording)];
                Interlocked.Add(ref faults, found.Length);
                report.Add("    " + RecordingCheck.Describe(recording));
                report.AddRange(found.Select(fault => "    " + fault));
            }

            Console.WriteLine(string.Join('\n', report));
        });

        SongTable.Write(charts, Path.Combine(assets, "tables", "songs.json"));
        return faults == 0;
    }

    /// <summary>The short sounds come from one file of recipes, the music of the menus from scores beside it.</summary>
    private void MakeSounds(string folder)
    {
        IReadOnlyList<Effect> effects = EffectReader.Read(Path.Combine(folder, "_effects.txt"), ensemble);
        for (int i = 0; i < effects.Count; i++)
        {
            if (IsChosen(effects[i].Name))
                EffectMaker.Make(effects[i], i, Path.Combine(folder, effects[i].Name + ".ogg"));
        }

        foreach (Score score in ReadScores(folder).Where(score => IsChosen(score.Slug)))
            Recording.Save(Arranger.Play(score), Path.Combine(folder, score.Slug + ".ogg"));
    }

    private Score[] ReadScores(string folder) =>
        [.. Directory.GetFiles(folder, "*.txt")
            .Where(path => !Path.GetFileName(path).StartsWith('_'))
            .Select(path => ScoreReader.Read(path, ensemble))
            .OrderBy(score => score.Number)];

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
