using System.Text;
using Game.Core;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;

namespace Game.Tests.Results;

public sealed class GivenSongsTests
{
    private const string File = "data_reward.zel", Variable = "GAME_TESTS_REWARDSONGKEY", Key = "sixteen letters!";

    [Theory]
    [InlineData(Key, """{"SongRewarded":[2,4],"SongRewardedNew":[{"id":4,"troveId":""}]}""", true)]
    [InlineData(Key, """{"SongRewarded":[2,4]}""", true)]
    [InlineData(Key, """{"SongRewarded":""", false)]
    [InlineData("another key", """{"SongRewarded":[2,4]}""", false)]
    [InlineData("", """{"SongRewarded":[2,4]}""", false)]
    public void Songs_that_early_versions_gave_move_into_the_profile_once(string key, string record, bool isRead)
    {
        using var rig = new SceneRig();
        Environment.SetEnvironmentVariable(Variable, key);
        var profile = PlayerDataService.Instance.GetPlayerData();
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes(Encryption.Encrypt(Encoding.Unicode.GetBytes(record), Key)), File);

        JsonSaveSystemForAdRewardSong.Start();
        foreach (var id in new[] { "2", "4" })
            (profile.GetPlayerSongData(id, out var song) && song.unlockMethod == UNLOCK_METHOD.INTERSTITIAL_ADS_REWARD_SONG3).ShouldBe(isRead);
        FileUtilities.IsFileExist(File).ShouldBe(!isRead);
        if (isRead) profile.SyncLocalData.RewardSongData!.SongRewardedNew.ShouldBeEmpty();

        FileUtilities.DeleteFile(File);
        Environment.SetEnvironmentVariable(Variable, null);
    }
}
