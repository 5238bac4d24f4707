using Game.Analytics;
using Game.Config;
using Game.DevTools;
using Game.Profile;
using Game.Services;
using Game.Tests.Gameplay;
using Stage.Frame;
using Stage.Storage;

namespace Game.Tests.DevTools;

public sealed class DataWipeTests : IDisposable
{
    private readonly string outside = Directory.CreateTempSubdirectory("outside-").FullName;
    private readonly SceneRig rig = new();

    public void Dispose()
    {
        rig.Dispose();
        Directory.Delete(outside, recursive: true);
    }

    [Fact]
    public void A_new_player_finds_nothing_of_the_last_one_but_what_was_to_stay()
    {
        File.WriteAllText(Path.Combine(outside, "letter.txt"), "not the game's");
        Directory.CreateSymbolicLink(Path.Combine(AppFolders.Data, "link"), outside);
        Preferences.SetText("some", "thing");
        PlayerDataService.Instance.ForceSave(true);
        File.WriteAllText(Path.Combine(AppFolders.Data, "settings.json"), "{}");

        PlayerDataService.Instance.AddCoin(5);
        OutsideServices.Journal.Add("somebody", "played");
        GDKFileUtils.Save("played", "much");
        GMCommand.Register();
        ConsoleCommands.ExecuteCommand("country FR");
        Loop.IsQuitting.ShouldBeTrue();
        rig.Seconds(1 / 60d);

        // As at the end of the program.
        Preferences.Flush();
        OutsideServices.Journal.Flush();
        GDKFileUtils.Shutdown();
        (Preferences.Has("some"), Preferences.GetText(GeoLocationManager.ForcedKey)).ShouldBe((false, "fr"));
        Directory.EnumerateFileSystemEntries(AppFolders.Data).Select(Path.GetFileName).Where(static name => name != "log.txt").Order().ShouldBe(["preferences.json", "settings.json"]);
        File.Exists(Path.Combine(outside, "letter.txt")).ShouldBeTrue();
        File.Delete(Path.Combine(AppFolders.Data, "settings.json"));
    }

    [Fact]
    public void All_tables_go_whatever_they_are_called()
    {
        var database = new SQLiteService();
        database.ExecuteNonQuery("""create table "odd ""name; drop" (id integer primary key autoincrement)""");
        database.ExecuteNonQuery("""insert into "odd ""name; drop" default values""");
        DataWipe.ClearDB();
        database.ExecuteQuery("select name from sqlite_master where name not like 'sqlite%'").rows.ShouldBeEmpty();
    }
}
