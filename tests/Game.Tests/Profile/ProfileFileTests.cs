/*
 * Checks how the profile gets to and from the disk: delayed and forced writes, enciphered and
 * plain text, damaged, missing or locked files, and profiles of earlier versions. The profile is
 * read when Player is first used after a start, so a test calls Store before that and Restart to
 * have it read again. Saves wait about two seconds of stage time, while ForceSave writes at once.
 * Files that cannot be used are set aside under a name with ".unreadable".
 */
using System.Text;
using System.Text.Json.Nodes;
using Game.Config;
using Game.Core;
using Game.Profile;
using Stage.Frame;
using Stage.Storage;

namespace Game.Tests.Profile;

public class ProfileFileTests : ProfileTest
{
    /// <summary>
    /// Hides System.IO.Path within this class, so calls to that one need its full name.
    /// </summary>
    private static string Path => FileUtilities.GetWritablePath(FileName);

    private static void Store(string text) => FileUtilities.SaveFile(Encoding.UTF8.GetBytes(text), FileName);

    [Fact]
    public void The_first_start_writes_a_profile_after_two_seconds_that_the_next_one_reads()
    {
        Catalogue(new() { id = 7 }, new() { id = 8 });
        Player.last_song_played_id.ShouldBe("7");
        Service.IsNewUser().ShouldBeTrue();
        Stage.Seconds(1.8);
        File.Exists(Path).ShouldBeFalse();
        Stage.Seconds(0.4);
        File.ReadAllText(Path).ShouldNotContain("\"last_song_played_id\"");

        var before = JsonMapper.Write(Player);
        Restart();
        Service.IsNewUser().ShouldBeFalse();
        Player.SongPlayed("7").ShouldBeTrue();
        // The stored file leaves this field out, so it is filled in by hand before the two whole
        // texts are compared.
        Player.last_song_played_id = "7";
        JsonMapper.Write(Player).ShouldBe(before);
    }

    [Fact]
    public void Ten_saves_within_a_second_make_one_write_that_holds_the_last_state()
    {
        // Gets the new player's own pending write out of the way, so that a file appearing later
        // can only come from the saves below.
        Service.ForceSave(true);
        File.Delete(Path);
        for (var i = 1; i <= 10; i++)
        {
            Player.Coin = i;
            Service.Save();
            Stage.Seconds(0.1);
        }
        // Changed without a Save after it, 11 is still what gets written, because the write takes
        // the state of its own moment.
        Player.coin = 11;
        // The ten rounds took one second, so this is 1.9 seconds after the first Save and 0.3 more
        // pass the two-second mark. Were the wait begun anew by each Save, the file would come
        // about a second later.
        Stage.Seconds(0.9);
        File.Exists(Path).ShouldBeFalse();
        Stage.Seconds(0.3);
        JsonNode.Parse(File.ReadAllText(Path))!["coin"]!.GetValue<int>().ShouldBe(11);

        File.Delete(Path);
        // Nothing has changed since the last write, so this Save writes nothing even though the
        // file is gone.
        Service.Save();
        Stage.Seconds(3);
        File.Exists(Path).ShouldBeFalse();
    }

    [Fact]
    public void Enciphered_and_plain_files_load_alike()
    {
        const string variable = "_SECRETKEY";
        var name = (AppFolders.AppName + variable).ToUpperInvariant().Replace('.', '_');
        Environment.SetEnvironmentVariable(name, "a key of sixteen");
        try
        {
            Player.Coin = 5;
            Service.ForceSave(true);
            File.ReadAllText(Path).ShouldNotContain("coin");
            Restart();
            Player.Coin.ShouldBe(5);
            Player.is_need_sync.ShouldBeTrue();

            // This save writes plain text although the key is still set, and it also stores that
            // no upload is needed. Loading therefore has to tell the two forms apart by the
            // content.
            Service.ForceSaveButNotNeedSync();
            File.ReadAllText(Path).ShouldContain("\"coin\":5");
            Restart();
            (Player.Coin, Player.is_need_sync).ShouldBe((5, false));
        }
        finally
        {
            // Null removes the variable. It belongs to the whole process, so later tests would
            // otherwise write enciphered files.
            Environment.SetEnvironmentVariable(name, null);
        }
    }

    /// <summary>
    /// The three cases are a text cut off in the middle, valid JSON that holds no profile, and a
    /// value of the wrong type.
    /// </summary>
    [Theory]
    [InlineData("{\"coin\":500,\"new_song_data\":{\"1\":{\"id\"")]
    [InlineData("null")]
    [InlineData("{\"coin\":\"many\"}")]
    public void A_damaged_file_is_set_aside_and_the_game_starts_fresh_beside_it(string damaged)
    {
        Store(damaged);
        Player.Coin.ShouldBe(0);
        Stage.Seconds(2.2);
        File.Exists(Path).ShouldBeTrue();
        File.ReadAllText(Directory.GetFiles(AppFolders.Data, FileName + ".unreadable*").ShouldHaveSingleItem()).ShouldBe(damaged);
    }

    [Fact]
    public void A_player_with_a_damaged_file_goes_on_from_the_start_before()
    {
        Store("{\"coin\":7}");
        // This read counts as the earlier start: a profile that loaded well is kept, and the next
        // start falls back on it when the file is cut short.
        Player.Coin.ShouldBe(7);
        Store("{\"coin\":8");
        Restart();
        Player.Coin.ShouldBe(7);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_whose_file_is_gone_goes_on_from_the_start_before(bool hasFolderInItsPlace)
    {
        Store("{\"coin\":7}");
        Player.Coin.ShouldBe(7);
        File.Delete(Path);
        if (hasFolderInItsPlace) Directory.CreateDirectory(Path);
        Restart();
        Player.Coin.ShouldBe(7);
    }

    [Fact]
    public void A_profile_with_null_in_the_place_of_its_lists_is_played_on()
    {
        Player.Coin = 4;
        Service.ForceSave(true);
        var profile = (JsonObject)JsonNode.Parse(File.ReadAllText(Path))!;
        // ToList takes the entries out first, because the object is changed while the loop runs.
        foreach (var (key, _) in profile.Where(static entry => entry.Value is JsonArray or JsonObject).ToList()) profile[key] = null;
        Store(profile.ToJsonString());

        Restart();
        Player.Coin.ShouldBe(4);
        Catalogue(new ConfigSongDataItem { id = 1 });
        Hub.SetSongToPlay(Config.configSongData!.GetFirstSong(), "", GAME_PLAY_MODE.NORMAL, "", "");
        Player.SaveSongCheckpoint("1", 5, 1, false);
        // The answer does not matter here; the call only has to get by without its lists.
        Service.IsSongPurchased(Config.configSongData!.GetFirstSong());
        Player.ListSongPlayed.ShouldHaveSingleItem();
        Player.SetFavorite(Config.configSongData!.GetFirstSong(), true, "").ShouldBeTrue();
    }

    [Fact]
    public void What_is_null_among_the_values_of_a_list_is_left_out()
    {
        Player.Coin = 4;
        Service.ForceSave(true);
        var profile = (JsonObject)JsonNode.Parse(File.ReadAllText(Path))!;
        profile["listSongPlayed"] = new JsonArray(null, new JsonObject { ["songID"] = 7 }, null);
        // The cast makes this an array holding one null; a bare null could also be taken for the
        // options or for the array itself.
        profile["currentQuests"] = new JsonObject { ["quests"] = new JsonArray((JsonNode?)null) };
        Store(profile.ToJsonString());

        Restart();
        Player.ListSongPlayed.ShouldHaveSingleItem().songID.ShouldBe(7);
        Player.currentQuests!.quests.ShouldBeEmpty();
    }

    [Theory]
    [InlineData("folder")]
    [InlineData("locked")]
    public void What_stands_in_the_place_of_the_profile_is_kept_beside_the_new_one(string obstacle)
    {
        Store("{\"coin\":9}");
        if (obstacle == "folder")
        {
            File.Delete(Path);
            Directory.CreateDirectory(Path);
        }
        // The lock lasts through both the load and the save. In the folder case there is nothing
        // to hold, and using accepts null.
        using (obstacle == "locked" ? new FileStream(Path, FileMode.Open, FileAccess.Read, FileShare.None) : null)
        {
            Player.Coin.ShouldBe(0);
            Player.Coin = 3;
            Service.ForceSave(true);
        }
        Restart();
        Player.Coin.ShouldBe(3);
        var kept = Directory.GetFileSystemEntries(AppFolders.Data, FileName + ".unreadable*").ShouldHaveSingleItem();
        if (obstacle == "locked") File.ReadAllText(kept).ShouldContain("9");
        else Directory.Delete(kept);
    }

    [Fact]
    public async Task A_file_that_is_locked_for_a_moment_is_waited_for()
    {
        Store("{\"coin\":9}");
        var held = new FileStream(Path, FileMode.Open, FileAccess.Read, FileShare.None);
        var release = Task.Run(() =>
        {
            Thread.Sleep(60);
            held.Dispose();
        }, TestContext.Current.CancellationToken);
        // Read while the other task still holds the file for about 60 milliseconds. Getting 9 and
        // not 0 shows that loading tries again before it gives the file up.
        Player.Coin.ShouldBe(9);
        await release;
    }

    [Fact]
    public void What_could_not_be_written_is_written_the_next_time()
    {
        Player.Coin = 3;
        // Nothing can be written beside the file either where no folder can be made.
        var folder = AppFolders.Data;
        var file = System.IO.Path.GetTempFileName();
        // The parent of this folder is a file, so it cannot be created and the write must fail.
        AppFolders.Use(System.IO.Path.Combine(file, "data"));
        FullStorage.FreeMegabytes().ShouldBePositive();
        Service.ForceSave(true);
        AppFolders.Use(folder);
        File.Delete(file);
        // The failed write leaves the mark in place, and that is why the plain Save below still
        // has something to write.
        Player.is_need_save.ShouldBeTrue();

        Service.Save();
        Stage.Seconds(2.2);
        File.Exists(Path).ShouldBeTrue();
        Player.is_need_save.ShouldBeFalse();
    }

    [Fact]
    public void The_end_of_the_game_saves_what_nothing_marked()
    {
        // Clears what was pending. The two changes below do not ask for a save, so only the one
        // made on quitting can keep them.
        Service.ForceSave(true);
        Stage.Frames();
        Service.AddSongPlayed(4, "trove4");
        Player.SyncLocalData.muteUser!.AddUserMute("loud");
        Loop.Quit();
        Restart();
        Player.ListSongPlayed.ShouldHaveSingleItem().songID.ShouldBe(4);
        Player.SyncLocalData.muteUser!.CheckUserMute("", "loud").ShouldBeTrue();
    }

    [Fact]
    public void Profiles_of_earlier_versions_keep_their_songs_and_gain_the_defaults()
    {
        // Song pairs move out of song_data, which ends up null; an elo_system of 0 becomes 100,
        // and the unknown key does no harm. The date has a narrow no-break space before PM and
        // must read as 18:05. Two keys differ only in their first letter, and the filled list must
        // win over the empty one.
        Store("""
            {"coin":9,"last_song_played_id":"12","song_data":[{"Key":"12","Value":{"id":12,"star":3,"score":40}}],"elo_system":0,"favorite":null,
            "sotdList":{"3":"12|abc"},"userFirstPlayDate":"12/24/2025 6:05:00\u202fPM","sync_local_data":{"countVideoAdsSongUnlock":{"listWatched":[]},
            "CountVideoAdsSongUnlock":{"listWatched":[{"id":7,"videoWatchedCount":2}]}},"a key of the future":[1]}
            """);
        Player.GetPlayerSongData(12, "", out var song).ShouldBeTrue();
        (song!.star, song.score, Player.song_data).ShouldBe((3, 40, null));
        (Player.countCycleWordHunt, Player.isFirstTimeMenu, Player.levelNew, Player.Elo_system).ShouldBe((-1, true, 1, 100));
        Player.IsFavorite("12").ShouldBeFalse();
        Player.sotdList[3].ShouldBe("12|abc");
        Player.LastSongPlayNewID.ShouldBe((12, ""));
        Player.UserFirstPlayDate.ShouldBe(new DateTime(2025, 12, 24, 18, 5, 0));
        Player.SyncLocalData.countVideoAdsSongUnlock!.GetVideoWatched(7).ShouldBe(2);
        Player.SyncLocalData.muteUser.ShouldNotBeNull();
    }

    [Fact]
    public void The_stored_keys_stay_as_they_are()
    {
        var keys = ((JsonObject)JsonNode.Parse(JsonMapper.Write(new PlayerDataModel()))!).Select(entry => entry.Key).ToList();
        // The count and four positions guard names and order: a key put in near the front would
        // shift those after it.
        keys.Count.ShouldBe(98);
        (keys[0], keys[47], keys[61], keys[97]).ShouldBe(("playlists", "last_song_played_id", "sync_local_data", "linked_accounts"));
    }
}
