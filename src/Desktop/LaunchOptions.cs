namespace Desktop;

/// <summary>What the program was started with.</summary>
/// <param name="Song">The id of a song, or its name as in the address of its chart.</param>
/// <param name="Autoplay">The songs play themselves.</param>
/// <param name="Once">One run, then its outcome in a line of JSON and the end.</param>
/// <param name="Shots">Where pictures of the moments that matter go.</param>
/// <param name="Parts">Shows what the screens are made of in place of the game.</param>
/// <param name="Screens">Shows every screen and pop-up with sample data in place of the game.</param>
/// <param name="Language">The language of those screens.</param>
internal sealed record LaunchOptions(string? Song = null, bool Autoplay = false, bool Once = false, string? Shots = null, bool Parts = false, bool Screens = false, string? Language = null)
{
    public const string Usage = """
        chordara [--song ID|NAME] [--autoplay] [--once] [--shots FOLDER]
        chordara --parts [--shots FOLDER]
        chordara --screens [--language NAME] [--shots FOLDER]

          --song      starts with this song: its id, or a name such as fur-elise
          --autoplay  the songs play themselves
          --once      ends after one run and prints its outcome as JSON; the exit code is 0 when the song was played to its end
          --shots     saves pictures of the moments that matter in this folder
          --parts     shows every part that screens are made of; with --shots it takes their pictures and ends
          --screens   lists every screen and pop-up to be looked at; with --shots it takes their pictures and ends
          --language  of those screens, such as German
        """;

    /// <summary>None when something in the line is not understood, which <paramref name="problem"/> names.</summary>
    public static LaunchOptions? TryParse(string[] args, out string problem)
    {
        var options = new LaunchOptions();
        problem = "";
        for (var i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case "--autoplay": options = options with { Autoplay = true }; break;
                case "--once": options = options with { Once = true }; break;
                case "--parts": options = options with { Parts = true }; break;
                case "--screens": options = options with { Screens = true }; break;
                case "--language" when i + 1 < args.Length: options = options with { Language = args[++i] }; break;
                case "--song" when i + 1 < args.Length: options = options with { Song = args[++i] }; break;
                case "--shots" when i + 1 < args.Length: options = options with { Shots = args[++i] }; break;
                default:
                    problem = args[i] is "--song" or "--shots" or "--language" ? $"{args[i]} needs a value." : $"\"{args[i]}\" is no option.";
                    return null;
            }
        }
        return options;
    }
}
