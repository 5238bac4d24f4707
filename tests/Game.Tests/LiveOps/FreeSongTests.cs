using Game.Config;
using Game.LiveOps;
using Game.Profile;
using Game.Tests.Gameplay;
using Stage.Nodes;

namespace Game.Tests.LiveOps;

public sealed class FreeSongTests
{
    [Fact]
    public void A_free_song_waits_until_one_is_started_and_is_the_players_then()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance.GetPlayerData();
        (player.countCycleWordHunt, player.claimedWordHunts) = (3, []);
        player.WordHuntLastCycleTime = Game.Core.TimeManager.Instance.GameTime.Date;
        var table = ConfigManager.Instance.configWordHunt = new ConfigWordHuntReward();
        table.records.Add(new ConfigWordHuntRewardModel { day = 4, reward_type = "SONGS", reward_value = 1 });
        var hunt = SceneTree.Find<WordHuntManager>() ?? SceneTree.KeptScene.Add("WordHunt").Add<WordHuntManager>();
        hunt.Init("ALTO", ["A", "L", "T", "O"]);

        var song = ConfigManager.Instance.configSongData!.records.First(song => song.UnlockWithVideo);
        song.levelUnlock = -1;
        hunt.ShowRewardPopup(RewardPopupLocation.wordhunt, false);
        rig.Seconds(0.5);
        (player.claimedWordHunts.Contains(3), player.SyncLocalData.wordHuntReward, player.SyncLocalData.wordHuntCycle).ShouldBe((true, true, 3));
        var picker = SceneTree.Find<RewardSongPopup>().ShouldNotBeNull();
        picker.UnlockChosenSong(song);
        (player.SyncLocalData.wordHuntReward, player.SyncLocalData.wordHuntCycle).ShouldBe((false, -1));
        PlayerDataService.Instance.GetSongData(song)!.unlockMethod.ShouldBe(UNLOCK_METHOD.WORD_HUNT);
    }
}
