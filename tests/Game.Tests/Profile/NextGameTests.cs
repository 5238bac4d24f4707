/*
 * Covers what the hub and the profile service work out around the start of a song: the song to
 * play, its play type, the catalogue's order, checkpoints for older results and the location text
 * for reports. The hub keeps its choices between calls, so the steps within a test build on one
 * another. Catalogue replaces the shared song table, and the lookups follow it.
 */
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Tests.Profile;

public class NextGameTests : ProfileTest
{
    [Fact]
    public void A_game_on_trial_leaves_no_trace_in_the_history()
    {
        var song = new ConfigSongDataItem { id = 3 };
        // The stored theme is trimmed and put in capitals, so " neon " is used as "NEON".
        Preferences.SetText("PREF_OVERRIDE_THEME", " neon ");
        Hub.boxEventInGame = 4;
        Hub.SetSongToPlay(song, "JAZZ", GAME_PLAY_MODE.TRIALTHEMES, "shop", "2");
        (Hub.actionPhaseThemes, Hub.boxEventInGame, Hub.CurrentSongPlay, Player.ListSongPlayed.Count).ShouldBe(("NEON", 0, song, 0));

        // Online play is reported as "battle_mode" whatever location is passed; in normal mode the
        // location "tutorial" becomes the type.
        Hub.SetSongToPlay(song, "JAZZ", GAME_PLAY_MODE.ONLINE, "home", "2");
        (Hub.CurrentSongPlayType, Player.ListSongPlayed.Count).ShouldBe(("battle_mode", 1));
        Hub.SetSongToPlay(song, "JAZZ", GAME_PLAY_MODE.NORMAL, "tutorial", "2");
        Hub.CurrentSongPlayType.ShouldBe("tutorial");
    }

    [Fact]
    public void Without_a_choice_the_last_song_is_next()
    {
        Player.LastSongPlayNewID = (2, "");
        // Without a catalogue the id 2 leads to no song. The empty result must not be remembered,
        // since the next read has to find it.
        Hub.CurrentSongPlay.ShouldBeNull();
        Catalogue(new() { id = 1 }, new() { id = 2 });
        Hub.CurrentSongPlay!.id.ShouldBe(2);
    }

    [Fact]
    public void The_first_songs_of_a_player_lead_the_catalogue_once()
    {
        Catalogue(new() { id = 1, types_Str = "RUBY" }, new() { id = 2, types_Str = "RUBY" }, new() { id = 3, types_Str = "RUBY" });
        Player.ClearPlayerSongs();
        Service.ArrangeSongBasedOnData();
        // Nothing had been played at the first arranging, so nothing was recorded. After this
        // score song 3 moves to the front, its type changes from RUBY to LEVEL, and its content id
        // is recorded.
        Player.UpdateSongDataScore(3, 0, 1, 10, false, "");
        Service.ArrangeSongBasedOnData();
        Config.configSongData!.GetAllIdSongs().ShouldBe(["3", "1", "2"]);
        Config.configSongData.GetFirstSong().Types_S.ShouldBe(SongTypes.LEVEL);
        Player.SyncLocalData.songFirstPlayed.ShouldBe(["trove3"]);
    }

    /// <summary>
    /// The checkpoint never lies ahead of the stars reached: 2 stars give none, 4 fall back to 3, 5
    /// stay at 5 and 9 fall back to 6. The score grows by 116 with each of these steps, as in 3 *
    /// 116 = 348.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0)]
    [InlineData(4, 3, 116)]
    [InlineData(5, 5, 232)]
    [InlineData(9, 6, 348)]
    public void Songs_played_before_there_were_checkpoints_get_one_at_the_end_of_a_loop(int star, int at, int score)
    {
        NoteData[] notes =
        [
            new() { type = NoteDataType.Single },
            new() { type = NoteDataType.Multi, duration = 1, durationScaleApplied = 1, speedBegin = 1 },
            new() { type = NoteDataType.Multi, duration = 1000, durationScaleApplied = 1000, speedBegin = 1 },
        ];
        Service.GenerateCheckpointForOldUser(notes, new PlayerSongModel(5, 0, star, 1, 1, false, ""), new ConfigSongDataItem { id = 5 }, 1, 9.6f, 4.8f);
        (Player.GetSongCheckpoint("5")?.star ?? 0, Player.GetSongCheckpoint("5")?.score ?? 0).ShouldBe((at, score));
    }

    [Fact]
    public void A_song_start_tells_the_way_through_the_discovery_screen()
    {
        Config.CurrentSceneType = MergeSceneType.HOME;
        Hub.GetDetailSongLoc(3, "").ShouldBe("home.3");

        Config.CurrentSceneType = MergeSceneType.DISCOVERY;
        // On the discovery screen the path comes from what was clicked, so without a sub-location
        // the text is empty.
        Hub.GetDetailSongLoc(7, "elsewhere").ShouldBe("");
        Hub.discoverySeeAllClicked = true;
        Hub.SetDiscoverySubLoc(new DiscoveryCateModel { name = "Pop Hits", pos = 2 }, "New Songs", 4);
        // Names are written in small letters with underscores for spaces, after their position in
        // brackets; the song's own position comes last.
        Hub.GetDetailSongLoc(7, "").ShouldBe("discovery.(2)pop_hits.(0)see_all.(4)new_songs.7");
        Hub.AddSuggestionItem("Soul", 1);
        Hub.AddSuggestionItem("Rock Ballads", 3);
        // With more than one suggestion a marker is put in and only the latest is named, so "Soul"
        // does not appear.
        Hub.GetDetailSongLoc(7, "").ShouldEndWith("new_songs.(0)_multi_suggested.(3)rock_ballads.7");

        Config.CurrentSceneType = MergeSceneType.ONLINE;
        Hub.GetDetailSongLoc(1, "").ShouldBe("");
        Hub.BattleRoom = static () => (1, true);
        // A position of -1 is written as a random choice at 0.
        Hub.GetDetailSongLoc(-1, "").ShouldBe("battle_mode.(2)custom_match.(0)_random.0");
    }
}
