using System.Text;
using Game.Config;
using Game.Core;
using Game.LiveOps;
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
