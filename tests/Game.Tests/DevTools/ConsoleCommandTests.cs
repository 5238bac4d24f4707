using Game.DevTools;
using Game.Profile;
using Game.Tests.Gameplay;
using Stage;

namespace Game.Tests.DevTools;

public sealed class ConsoleCommandTests : IDisposable
{
    private readonly SceneRig rig = new();

    public ConsoleCommandTests() => GMCommand.Register();

    public void Dispose() => rig.Dispose();

    [Theory]
    [InlineData("", "")]
    [InlineData("QUALITY 3", "Quality now set to: Good (3)")]
    [InlineData("quality (3)", "Quality now set to: Good (3)")]
    [InlineData("Foo", "ERROR: Unknown command \"Foo\"")]
    [InlineData("a.b", "ERROR: Unknown command \"a.b\"")]
    [InlineData("File.Delete settings.json", "ERROR: Unknown command \"File.Delete\"")]
    [InlineData("auto 1 2", "ERROR: Could not find matching parameter list for command \"auto\" with parameters [1 2].")]
    [InlineData("auto (1 2)", "ERROR: Could not find matching parameter list for command \"auto\" with parameters [(1 2)].")]
    [InlineData("coin abc", "ERROR: Could not find matching parameter list for command \"coin\" with parameters [abc].")]
    [InlineData("coin [5", "ERROR: Could not find matching parameter list for command \"coin\" with parameters [[5].")]
    [InlineData("help \"u \\\"s\"", "Command \"u \"s\" not found.")]
    public void A_line_calls_what_it_names_or_says_why_not(string line, string answer)
    {
        try
        {
            ConsoleCommands.ExecuteCommand(line).ShouldBe(answer);
        }
        finally
        {
            PictureQuality.Level = 5;
        }
    }

    [Fact]
    public void A_line_in_brackets_runs_first()
    {
        var coins = PlayerDataService.Instance.GetPlayerData().coin;
        ConsoleCommands.ExecuteCommand("ruby [coin 5]").ShouldBe("ERROR: Could not find matching parameter list for command \"ruby\" with parameters [].");
        PlayerDataService.Instance.GetPlayerData().coin.ShouldBe(coins + 5);
    }

    [Fact]
    public void Help_tells_details_only_of_one_command()
    {
        ConsoleCommands.GetAllCommandHelps().ShouldContain("> Quality (Int32 value)\n> Change current quality settings.\n\n");
        ConsoleCommands.GetCommandHelp("quality").ShouldContain("> Params> 0: Fastest");
    }

    [Fact]
    public void A_key_never_shows_in_the_log_or_the_answer()
    {
        var lines = new List<string>();
        void Keep(LogLine line) => lines.Add(line.Text);
        Log.Written += Keep;
        lines.Add(ConsoleCommands.ExecuteCommand("ChangeTroveServer https://songs.example.org s3cr3t-k3y and more"));
        Log.Written -= Keep;
        lines.ShouldContain(static line => line.StartsWith("Execute:ChangeTroveServer"));
        lines.ShouldNotContain(static line => line.Contains("s3cr3t"));
    }
}
