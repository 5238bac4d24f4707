using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Tests.Profile;
using Stage.Nodes;

namespace Game.Tests.LiveOps;

public sealed class WordHuntTests : ProfileTest
{
    private WordHuntManager Begin(string word, params string[] letters)
    {
        // The clock starts with the test's noon.
        TimeManager.Instance.GameTime = Noon;
        Player.WordHuntLastCycleTime = Noon.Date;
        Player.countCycleWordHunt = 0;
        var hunt = SceneTree.KeptScene.Add("WordHunt").Add<WordHuntManager>();
        hunt.OnWordGenerated += (_, args) =>
        {
            (Player.huntingWord, Player.huntedLetters) = (args.word, args.huntedLetters);
            Player.WordHuntLastCycleTime = TimeManager.Instance.GameTime.Date;
        };
        hunt.Init(word, [.. letters]);
        return hunt;
    }

    [Fact]
    public void Each_letter_counts_as_often_as_the_word_has_it()
    {
        var hunt = Begin("BANANA", "B", "A");
        hunt.GetLettersToCollect().positions.ShouldBe([2, 3, 4, 5]);
        string.Concat(hunt.GetLettersToCollect().letters).ShouldBe("NANA");
        (hunt.Collect("A"), hunt.Collect("A"), hunt.Collect("A"), hunt.IsCollectedAllWords()).ShouldBe((true, true, false, false));
        hunt.GetLettersToCollect().positions.ShouldBe([2, 4]);
        (hunt.Collect("N"), hunt.Collect("N"), hunt.IsRewardClaimable()).ShouldBe((true, true, true));
    }

    [Fact]
    public void For_thirty_days_each_word_is_rewarded_once_whatever_the_clock_does()
    {
        Config.configWordHunt = new ConfigWordHuntReward();
        for (var day = 1; day <= 7; day++) Config.configWordHunt.records.Add(new ConfigWordHuntRewardModel { day = day, reward_type = "SHIELD", reward_value = 1 });
        // Over the end of the year and the change to summer time of the southern half, with jumps a month on and back.
        var hunt = Begin("PIANO");
        var words = 0;
        foreach (var day in Enumerable.Range(0, 15).Concat([45]).Concat(Enumerable.Range(15, 15)))
        {
            TimeManager.Instance.GameTime = new DateTime(2026, 12, 20, 0, 5, 0).AddDays(day);
            hunt.GenenateNewCycleIfNeeded();
            if (hunt.IsCollectedAllWords()) continue;
            words++;
            foreach (var letter in hunt.GetFullWord()) hunt.Collect(letter.ToString());
            hunt.ShowRewardPopup(RewardPopupLocation.wordhunt, false);
            hunt.ShowRewardPopup(RewardPopupLocation.wordhunt, false);
            Player.Inventory.boostShield.ShouldBe(words);
        }
        words.ShouldBeInRange(30, 31);
    }
}
