using System.Text;
using Game.Analytics;
using Game.Config;
using Game.Core;
using Game.Results;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.Results;

public sealed class ButtonOrderTests
{
    private const string Record = "VOZI_DATA_LOCAL";

    [Theory]
    [InlineData(null, 1)]
    [InlineData("", 1)]
    [InlineData("{ \"count_Song", 1)]
    [InlineData("null", 1)]
    [InlineData("{\"count_Setting_Click\":4,\"unknown\":3}", 5)]
    public void Counting_goes_on_after_whatever_became_of_the_record(string? stored, int expected)
    {
        using var rig = new SceneRig();
        AbTests.Enter(ABName.AB_VOZI_GROUP);
        Preferences.SetText("TIME_LEFT_FOR_VOZI", (DateTimeOffset.UtcNow.ToUnixTimeSeconds() - 25 * 3600).ToString());
        if (stored == null) FileUtilities.DeleteFile(Record);
        else FileUtilities.SaveFile(Encoding.UTF8.GetBytes(stored), Record);

        AnalyticsHelper.Instance.LogNormalAnalytic("Setting Click");
        AnalyticsHelper.Instance.LogNormalAnalytic("song_start");
        AnalyticsHelper.Instance.LogNormalAnalytic("Coin-exchange Diamond", "Package", "small");
        rig.Seconds(0.1);
        SceneTree.Notify(AppNotice.Paused);

        var saved = JsonMapper.Read<Dictionary<string, int>>(Encoding.UTF8.GetString(FileUtilities.LoadFile(Record)!))!;
        (saved["count_Setting_Click"], saved["count_Song_start"], saved["count_Coin_exchange_Diamond_small"]).ShouldBe((expected, 0, 1));
        SceneTree.Notify(AppNotice.Resumed);
    }

    [Fact]
    public void The_best_scores_come_first_and_the_ranking_has_one_place()
    {
        VOZIAnalytics.GetIndexTop3([0.9f, 0.1f, 0.5f, 0.7f, 0.9f, 0.3f]).ShouldBe([4, 3, 2]);
        VOZIAnalytics.GetIndexTop3([0.9f, 1, 0.5f, 0.7f, 0.8f]).ShouldBe([0, 3, 2]);
        VOZIAnalytics.GetIndexTop3([0.9f, 1]).ShouldBeNull();
    }

    /// <summary>The derived key is the one that the algorithm's authors publish for these values.</summary>
    [Fact]
    public void Requests_are_signed_with_the_key_of_the_day() =>
        Convert.ToHexStringLower(AswPOST.getSignatureKey("wJalrXUtnFEMI/K7MDENG+bPxRfiCYEXAMPLEKEY", "20120215", "us-east-1", "iam"))
            .ShouldBe("f4780e2d9f65fa895f9c67b32ce1baf0b0d8a43505a000a1a9e090d414db404d");
}
