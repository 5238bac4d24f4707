using System.Text;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Tests.Core;
using Game.Tests.Profile;
using Stage.Nodes;

namespace Game.Tests.LiveOps;

public sealed class ReminderTests : ProfileTest
{
    [Fact]
    public void Who_leaves_is_reminded_each_day_and_greeted_with_the_last_reminder()
    {
        const string url = "live/test/daily.json";
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes("""{"notification_id":"daily","type":"recurring","fireTimeStr":"1d","isRecipientTimeZone":true}"""), CSConfigDownloader.FileOf(url));
        Config.configsFrb = new GameConfigFirebase { LOCAL_NOTI = [url] };
        var reminders = SceneTree.KeptScene.Add("Reminders").Add<LocalPushRemoteConfig>();
        Stage.Frames(3);

        reminders.Schedule();
        reminders.matchedPushes.Select(copy => copy.id).ShouldBe(Enumerable.Range(-21, 20).Reverse());
        LocalPushRemoteConfig.UnscheduleAll().ShouldBeNull();

        reminders.Schedule();
        Device.Ahead = TimeSpan.FromDays(2.5);
        LocalPushRemoteConfig.UnscheduleAll()!.id.ShouldBe(-4);
        LocalPushRemoteConfig.UnscheduleAll().ShouldBeNull();
        // What it notes is written one a frame; the next test is to find none of it.
        Stage.Frames(60);
        FileUtilities.DeleteFile(CSConfigDownloader.FileOf(url));
    }

    [Fact]
    public void An_error_page_in_place_of_a_file_is_not_kept()
    {
        var answers = new Queue<string>(["<html>Too many visitors</html>", "the file"]);
        using var server = new LocalServer(_ => (200, answers.Dequeue()));
        List<string> given = [];
        for (var start = 1; start <= 3; start++)
        {
            var isOver = false;
            CSConfigDownloader.DownloadConfig([server.Address + "file.json"], text =>
            {
                given.Add(text);
                return text[0] != '<';
            }, () => isOver = true);
            Stage.Until(() => isOver).ShouldBeTrue();
        }
        given.ShouldBe(["<html>Too many visitors</html>", "the file", "the file"]);
        server.Asked.Count.ShouldBe(2);
    }

    [Fact]
    public void A_reminder_that_a_developer_tries_comes_in_a_minute_in_place_of_the_last_one()
    {
        Config.configsFrb = new GameConfigFirebase();
        LocalPushManager.GMPushSong(4);
        LocalPushManager.GMPushScreen("HOME");
        SceneTree.KeptScene.Add("Reminders").Add<LocalPushRemoteConfig>().Schedule();
        Device.Ahead = TimeSpan.FromMinutes(2);
        LocalPushRemoteConfig.UnscheduleAll()!.extra_info.ShouldBe("screen:HOME");
        LocalPushManager.toPushList.Clear();
    }
}
