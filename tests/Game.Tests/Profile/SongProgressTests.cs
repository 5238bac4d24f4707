using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Tests.Profile;

public class SongProgressTests : ProfileTest
{
    private static PlayerSongModel Song(int id) => Player.GetPlayerSongData(id, "", out var song) ? song : throw new ShouldAssertException("no such song");

    [Fact]
    public void A_multiplied_score_is_stored_both_ways_and_a_worse_replay_changes_nothing()
    {
        Enter(ABName.AB_NEXT_EVOLUTION, """{"isUsingMultiplier":true}""");
        MultiplierSystem.BoostedMultiplier = 1;
        MultiplierSystem.TotalMultiplier.ShouldBe(2);
        Player.UpdateSongDataScore(5, 0, 2, 1000, false, "").ShouldBeTrue();
        (Song(5).score, Song(5).scoreMult).ShouldBe((500, 1000));

        Service.ForceSave(true);
        Player.UpdateSongDataScore(5, 0, 1, 900, false, "").ShouldBeFalse();
        (Song(5).score, Song(5).scoreMult, Song(5).star, Player.is_need_save).ShouldBe((500, 1000, 2, false));

        MultiplierSystem.BoostedMultiplier = 0;
        Player.UpdateSongDataScore(5, 0, 3, 1200, false, "").ShouldBeTrue();
        (Song(5).score, Song(5).scoreMult, Song(5).star).ShouldBe((1200, 1200, 3));
        Player.first_score.ShouldBe(200);

        Hub.CurrentSongPlayType = "battle_mode";
        MultiplierSystem.TotalMultiplier.ShouldBe(1);
    }

    [Theory]
    [InlineData(500, 1000, 500, 1000)]
    [InlineData(500, 0, 500, 500)]
    [InlineData(-1, 0, 0, 0)]
    public void The_best_score_is_one_with_the_multiplier_where_there_is_any(int score, int multiplied, int without, int with)
    {
        var song = new PlayerSongModel { score = score, scoreMult = multiplied };
        song.GetBestScore().ShouldBe(without);
        Enter(ABName.AB_NEXT_EVOLUTION, """{"isUsingMultiplier":true}""");
        song.GetBestScore().ShouldBe(with);
    }

    [Fact]
    public void Improvements_count_as_first_scores_on_the_first_day_only()
    {
        Player.UpdateSongDataScore(5, 0, 1, 100, false, "");
        Player.UpdateSongDataScore(5, 0, 1, 130, false, "");
        Player.first_score.ShouldBe(30);
        Device.Ahead = TimeSpan.FromDays(1);
        Player.UpdateSongDataScore(5, 0, 1, 200, false, "");
        (Player.first_score, Song(5).score).ShouldBe((30, 200));
    }

    [Fact]
    public void Kid_mode_has_progress_of_its_own()
    {
        Player.UpdateSongDataScore(5, 1, 3, 100, false, "");
        Enter(ABName.AB_KID_MODE, "");
        Preferences.SetInt(PreferenceKeys.KidMode, 1);
        (Player.GetTotalCrown(), Player.PlayerSongCount).ShouldBe((0, 0));
        Player.SaveSongCheckpoint("5", 10, 3, false);
        Preferences.SetInt(PreferenceKeys.KidMode, 0);
        (Player.GetTotalCrown(), Player.HasSongCheckpoint("5")).ShouldBe((1, false));
    }

    [Theory]
    [InlineData(3, 50, false, 3, 50)]
    [InlineData(3, 30, false, 3, 40)]
    [InlineData(5, 10, false, 5, 10)]
    [InlineData(1, 90, false, 3, 40)]
    [InlineData(1, 90, true, 1, 90)]
    public void The_best_checkpoint_stays(int star, int score, bool force, int keptStar, int keptScore)
    {
        Player.SaveSongCheckpoint("5", 40, 3, false);
        Player.SaveSongCheckpoint("5", score, star, force);
        var kept = Player.GetSongCheckpoint("5")!;
        (kept.star, kept.score).ShouldBe((keptStar, keptScore));
    }

    [Theory]
    [InlineData(0, 3, 0, 30)]
    [InlineData(3, 3, 0, 15)]
    [InlineData(3, 3, 1, 35)]
    [InlineData(4, 3, 1, 25)]
    [InlineData(6, 3, 3, 45)]
    [InlineData(6, 1, 0, 0)]
    [InlineData(2, 0, 0, 0)]
    public void A_replay_is_worth_half_and_never_costs_experience(int stored, int star, int crown, int worth)
    {
        if (stored > 0) Player.SetSongData("5", new PlayerSongModel(5, Math.Max(0, stored - 3), Math.Min(3, stored), 1, 1, false, ""));
        Player.CalculateXP("5", star, crown).ShouldBe(worth);
    }

    [Fact]
    public void Experience_raises_the_level_that_songs_ask_for()
    {
        Player.AwardXP("1", 3, 3).ShouldBe(90);
        (Player.LevelNew, Player.XP, Player.Level).ShouldBe((2, 40, 2));

        (Player.levelNew, Player.xp) = (99, 6000);
        Player.CheckForLevelUp();
        (Player.LevelNew, Player.XP, Player.NextLevelXP).ShouldBe((100, 0, 50));
    }

    [Fact]
    public void Only_songs_that_left_the_catalogue_are_forgotten()
    {
        GeoLocationManager.CountryCode = new CountryCodeModel { countryCode = "vn" };
        Config.configs!.ENABLE_REMOVE_OLDSONGS = true;
        foreach (var (id, trove) in ((int, string)[])[(1, ""), (2, ""), (3, ""), (0, "service")]) Player.UpdateSongDataScore(id, 1, 3, 10, false, trove);
        Player.GetTotalRanking().ShouldBe(40100);

        Catalogue(new() { id = 1 }, new() { id = 2, country = "US" });
        Player.GetTotalRanking().ShouldBe(30100);
        Player.SongData.Keys.ShouldBe(["1", "2", "service"], ignoreOrder: true);
    }

    [Fact]
    public void The_history_keeps_the_last_120_songs()
    {
        for (var i = 1; i <= 130; i++) Player.listSongPlayed.Add(new SongHistoryData(i, "", i));
        Player.ListSongPlayed.ConvertAll(song => song.songID).ShouldBe(Enumerable.Range(11, 120).Reverse());
    }

    [Fact]
    public void A_full_history_loses_its_oldest_song_and_never_the_latest()
    {
        for (var i = 1; i <= 121; i++) Player.listSongPlayed.Add(new SongHistoryData(i, "", i));
        Service.AddSongPlayed(500, "");
        Service.AddSongPlayed(501, "");
        Player.listSongPlayed.ConvertAll(song => song.songID).ShouldBe([.. Enumerable.Range(3, 119), 500, 501]);
    }

    [Fact]
    public void Played_songs_go_to_the_end_and_count_once()
    {
        Config.configsFrb!.genreConfig = new GenreConfig { genreInfos = [new() { genre = "Pop", order = "1" }, new() { genre = "rock", order = "2" }] };
        Catalogue(new() { id = 1, popularPos = 3 }, new() { id = 2, popularPos = 1, artistId = "a", genre = "Rock Pop", packid = 9 }, new() { id = 3, popularPos = 2 });
        Service.BuildCacheCategoryPosition();
        Service.PopularPos.ConvertAll(song => song.id).ShouldBe([2, 3, 1]);

        var song = Config.configSongData!.GetSongDataItemById(2)!;
        for (var i = 0; i < 2; i++) Hub.SetSongToPlay(song, "JAZZ", GAME_PLAY_MODE.NORMAL, "home", "1");
        Service.PopularPos.ConvertAll(known => known.id).ShouldBe([3, 1, 2]);
        Service.BuildCacheCategoryPosition();
        Service.PopularPos.ConvertAll(known => known.id).ShouldBe([3, 1, 2]);
        (Service.NumPlayedByArtist("a"), Service.NumPlayedByGenre("Pop"), Service.NumPlayedByGenre("rock"), Service.NumPlayedByAlbum(9)).ShouldBe((1, 1, 0, 1));
        Player.ListSongPlayed.Count.ShouldBe(1);
        Hub.actionPhaseThemes.ShouldBe("DEFAULT");
    }
}
