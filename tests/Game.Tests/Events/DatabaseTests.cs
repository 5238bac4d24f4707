using Game.Analytics;
using Stage.Storage;

namespace Game.Tests.Events;

public sealed class DatabaseTests : IDisposable
{
    private readonly TestStage stage = new();

    public DatabaseTests() => File.Delete(Path.Combine(AppFolders.Data, SQLiteService.DATABASE_NAME));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Text_from_outside_stays_text()
    {
        const string hostile = "It’s 'x'); DROP TABLE LocalNotification;--";
        SQLiteTableLocalNotification.InsertOrUpdateIfExist(new(hostile, 1, 1000, 5, 0, false));
        var first = Ids();
        SQLiteTableLocalNotification.InsertOrUpdateIfExist(new(hostile, 2, 1000, 6, 0, false));
        stage.Frames(2);
        Ids().ShouldBe(first);
        var stored = SQLiteTableLocalNotification.GetAllUnloggedNotification().ShouldHaveSingleItem();
        (stored.notificationId, stored.clonedId, stored.scheduleTimeUnix).ShouldBe((hostile, 2, 6));

        SQLiteTableLocalNotification.InsertOrUpdateIfExist(new(hostile, 3, 2000, 7, 0, true));
        stage.Frames(2);
        Ids().Length.ShouldBe(2);
        SQLiteTableLocalNotification.GetAllUnloggedNotification().Count.ShouldBe(1);
    }

    [Fact]
    public void A_damaged_file_makes_way_for_a_new_one_and_is_kept()
    {
        File.WriteAllText(SQLiteService.DatabasePath, "This was a database before the lightning struck.");
        new SQLiteService().ExecuteNonQuery("CREATE TABLE after (a)");
        new SQLiteService().ExecuteNonQuery("INSERT INTO after VALUES (1)").ShouldBe(1);
        var kept = Directory.GetFiles(AppFolders.Data, SQLiteService.DATABASE_NAME + ".unreadable-*").ShouldHaveSingleItem();
        File.ReadAllText(kept).ShouldContain("lightning");
        File.Delete(kept);
    }

    [Fact]
    public void Events_of_songs_keep_every_value()
    {
        SQLiteTableEvent.Insert("song_start", new Dictionary<string, object?> { ["song_id"] = 12, ["song_name"] = "One, {two}", ["location_type"] = "a,b", ["time"] = 3 });
        SQLiteTableEvent.Insert("Open_scene", new Dictionary<string, object?>());
        SQLiteTableEvent.Insert("else");
        stage.Frames(5);
        var database = new SQLiteService { IsReadOnly = true };
        var row = database.ExecuteQuery("SELECT * FROM song_start").rows.ShouldHaveSingleItem();
        (row[2], row[4], row[9]).ShouldBe(("12", "One, {two}", """{"location_type":"a,b","time":3}"""));
        database.ExecuteQuery("SELECT name, paramsJson FROM OtherEvents").ToStringFull().ShouldBe("else\t\t\n\n");
    }

    [Fact]
    public void A_question_changes_nothing_and_one_that_fails_has_no_answer()
    {
        new SQLiteService().ExecuteNonQuery("CREATE TABLE kept (a)");
        var question = new SQLiteService { IsReadOnly = true };
        question.ExecuteNonQuery("DROP TABLE kept").ShouldBe(0);
        SQLiteResult? answer = null;
        question.ExecuteQuery("SELECT COUNT(*) FROM kept", found => answer = found);
        answer!.GetIntValueInRow(0, 0).ShouldBe(0);
        question.ExecuteQuery("SELECT COUNT(*) FROM missing", found => answer = found);
        answer.GetIntValueInRow(0, 0).ShouldBe(int.MinValue);
    }

    private static string[] Ids() => [.. new SQLiteService().ExecuteQuery("SELECT id FROM LocalNotification").rows.Select(static row => row[0])];
}
