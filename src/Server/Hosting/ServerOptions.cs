namespace Server;

/// <summary>Where a server listens and keeps what it is told.</summary>
/// <param name="Data">The folder of its own files.</param>
/// <param name="Port">0 takes a free one.</param>
/// <param name="IsOpen">Other machines may connect; otherwise only this one.</param>
/// <param name="IsQuiet">Ends with its owner and leaves the signals of the process alone: the server inside the game.</param>
public sealed record ServerOptions(string Data, int Port = 0, bool IsOpen = false, bool IsQuiet = false)
{
    /// <summary>Tells the time to whatever is played for: battles, rankings, seasons, challenges.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The day since 1970, by the clock of the world.</summary>
    public int Today => (int)(Clock.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalDays;

    public const string Usage = """
        chordara-server [--port NUMBER] [--open] [--data FOLDER]

          --port   where it listens; 7070 unless told otherwise
          --open   lets other machines connect, for a household or a club
          --data   the folder that keeps scores, saves and keys
        """;

    /// <summary>None when the usage was asked for, or when something is not understood, which <paramref name="problem"/> names.</summary>
    public static ServerOptions? TryParse(string[] args, out string problem)
    {
        var options = new ServerOptions(Path.Combine(Stage.Storage.AppFolders.Data, "server"), 7070);
        problem = "";
        for (var i = 0; i < args.Length; i++)
            switch (args[i])
            {
                case "--help": return null;
                case "--open": options = options with { IsOpen = true }; break;
                case "--data" when i + 1 < args.Length: options = options with { Data = args[++i] }; break;
                case "--port" when i + 1 < args.Length && ushort.TryParse(args[i + 1], out var port): (options, i) = (options with { Port = port }, i + 1); break;
                default:
                    problem = $"\"{args[i]}\" is not understood.";
                    return null;
            }
        return options;
    }
}
