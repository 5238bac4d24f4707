using Game.Analytics;
using Game.App;
using Game.Core;
using Game.Onboarding;
using Game.Profile;
using Game.Tests.Gameplay;

namespace Game.Tests.Onboarding;

public sealed class SkipTutorialTests
{
    [Fact]
    public void Whoever_skips_the_tutorial_stands_on_the_map_with_two_songs()
    {
        using var rig = new SceneRig(isTutorialDone: false);
        try
        {
            var sent = 0;
            void Count(string name, IReadOnlyDictionary<string, object?> values) => sent += values.ContainsKey("accumulated_count") ? 1 : 0;
            AnalyticsHelper.Sent += Count;
            SkipTutorial.Skip();
            AnalyticsHelper.Sent -= Count;
            sent.ShouldBe(37);
            rig.Until(static () => SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3, "the map");
            var player = PlayerDataService.Instance;
            (player.isTutorialDone, player.GetPlayerData().GetTotalStar(), player.GetPlayerData().ListSongPlayed.Count).ShouldBe((true, 3, 2));
            (AnalyticsHelper.GetAccumulatedCount("song_start"), AnalyticsHelper.GetAccumulatedCount("song_impression"), AnalyticsHelper.GetAccumulatedCount("me_result"))
                .ShouldBe((2, 10, 2));
        }
        finally
        {
            SkipTutorial.isSkipped = false;
        }
    }
}
