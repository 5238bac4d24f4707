/*
 * Checks that stored preferences outlive restarts, damaged files and a process killed in mid-save.
 * Most tests work on a preference file in a temporary folder and open a second one on the same
 * path to play the next start. The kill test starts this very assembly as a child process, told by
 * an environment variable to do nothing but save, and reads what each killed child leaves behind.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Stage.Storage;

namespace Stage.Tests.Storage;

public class PreferencesTests
{
    private const string WriterFolder = "STAGE_TESTS_WRITE_IN";
    private const int ValueCount = 2000;

    [Fact]
    public void Values_keep_their_kind_across_runs()
    {
        Preferences.SetInt("number", 3);
        // A whole number stored as a float has to come back as a float, and below, an int asked
        // for as text gives the fallback instead of "3".
        Preferences.SetFloat("share", 1f);
        Preferences.SetText(" text with a space in front", "Đặng");
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        Preferences.Reload();

        Preferences.GetInt("number").ShouldBe(3);
        Preferences.GetFloat("share").ShouldBe(1f);
        Preferences.GetText(" text with a space in front").ShouldBe("Đặng");
        Preferences.Has("gone").ShouldBeFalse();
        Preferences.GetText("number", "other kind").ShouldBe("other kind");
    }

    /// <summary>
    /// Covers two ways of being unreadable: JSON cut off in the middle, and the same file while
    /// another handle locks it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_unreadable_file_is_kept_and_not_overwritten(bool isLocked)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, "{ \"whole\": { \"coins\": 12");
        var file = new PreferenceFile(() => path);

        // As much of a lock as still lets the file be renamed.
        using (isLocked ? new FileStream(path, FileMode.Open, FileAccess.Read, OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None) : null)
            file.Get("coins", 0).ShouldBe(0);
        // The lock is gone by now, yet the file could not be read when it was needed, so saving
        // has to set it aside instead of replacing it. Its ending in "12" shows that the content
        // was kept.
        file.Set("coins", 5);
        file.Flush();

        Directory.GetFiles(folder, "*.unreadable-*").ShouldHaveSingleItem();
        File.ReadAllText(Directory.GetFiles(folder, "*.unreadable-*")[0]).ShouldEndWith("12");
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The cases are a file cut short, a bare JSON null, a null section, an empty file and, for a
    /// null argument, no file at all.
    /// </summary>
    [Theory]
    [InlineData("{ \"whole\": { \"coins\"")]
    [InlineData("null")]
    [InlineData("{ \"whole\": null, \"real\": {}, \"text\": {} }")]
    [InlineData("")]
    [InlineData(null)]
    public void After_damage_the_values_of_the_start_before_are_there(string? damaged)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var path = Path.Combine(folder, "preferences.json");
        var file = new PreferenceFile(() => path);
        file.Set("coins", 5);
        // Nothing was flushed, so finding 5 afterwards shows that a reload does not drop values
        // that were only set.
        file.Reload();
        file.Get("coins", 0).ShouldBe(5);

        File.Delete(path);
        if (damaged != null)
            File.WriteAllText(path, damaged);
        new PreferenceFile(() => path).Get("coins", 0).ShouldBe(5);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A second process saves without pause and is killed at odd moments: what it leaves is always one whole state.</summary>
    [Fact]
    public void A_process_killed_while_saving_leaves_a_whole_file()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var path = Path.Combine(folder, "preferences.json");
        var last = 0;

        for (var kill = 0; kill < 20; kill++)
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!) { Environment = { [WriterFolder] = folder }, RedirectStandardOutput = true };
            // When the tests run through the dotnet host, the process path names the host, which
            // needs the assembly as its argument. Otherwise the path is already the right program.
            if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet")
                start.ArgumentList.Add(typeof(PreferencesTests).Assembly.Location);

            using var writer = Process.Start(start)!;
            // The child says this after its first flush, so from here on there is a newer state on
            // disk than in the round before.
            writer.StandardOutput.ReadLine().ShouldBe("writing");
            // The waits grow from 5 to 62 ms, so that the kills fall at different points of a
            // save.
            Thread.Sleep(5 + kill * 3);
            writer.Kill();
            writer.WaitForExit();

            var file = new PreferenceFile(() => path);
            var state = file.Get("0", -1);
            // Every key holds the same number in a whole state. If one round leaves 7 in all 2000
            // keys, the next child begins with 8, so 7 again would mean a lost save and a mixture
            // a torn one.
            state.ShouldBeGreaterThan(last);
            for (var i = 1; i < ValueCount; i++)
                file.Get(i.ToString(), -1).ShouldBe(state);

            last = state;
        }

        Directory.GetFiles(folder, "*.unreadable-*").ShouldBeEmpty();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The other side of the test above: this assembly, started with the variable set, only ever writes.</summary>
    [ModuleInitializer]
    internal static void WriteForEver()
    {
        if (Environment.GetEnvironmentVariable(WriterFolder) is not { } folder)
            return;

        var file = new PreferenceFile(() => Path.Combine(folder, "preferences.json"));
        var state = file.Get("0", 0);
        for (var first = true; ; first = false)
        {
            state++;
            for (var i = 0; i < ValueCount; i++)
                file.Set(i.ToString(), state);

            file.Flush();
            if (first)
                Console.WriteLine("writing");
        }
    }
}
