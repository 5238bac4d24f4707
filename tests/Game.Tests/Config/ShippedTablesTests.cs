using System.Text.Json;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Playlists;
using Stage.Storage;

namespace Game.Tests.Config;

/// <summary>Loads every table that ships and follows each reference in it.</summary>
public class ShippedTablesTests : ConfigTest
{
    private readonly HashSet<string> read = ["songs", "content-slots"];

    private string Text(string name)
    {
        read.Add(name);
        return ShippedTables.Text(name).ShouldNotBeNull(name);
    }

    private T Load<T>(string name) where T : IConfigDataTable, new()
    {
        read.Add(name);
        return ShippedConfiguration.Table<T>(name);
    }

    private ConfigSongData Songs(string name)
    {
        read.Add(name);
        var songs = ShippedConfiguration.Songs(name);
        songs.count.ShouldBeGreaterThan(0, name);
        return songs;
    }

    [Fact]
    public void Every_shipped_table_loads_and_refers_to_what_there_is()
    {
        ShippedConfiguration.Install();
        var remote = Config.configsFrb.ShouldNotBeNull();
        remote.TutorialFlow.ShouldNotBeNull();
        remote.requireUpdateConfig.ShouldNotBeNull();
        remote.MusicalizationConfig.BigTile.IsEnable().ShouldBeTrue();
        Config.configSOTD.enabled.ShouldBeTrue();
        read.Add(ShippedTables.RemoteConfiguration);

        var catalogue = Config.configSongData!;
        Songs(ShippedTables.MainSongs).count.ShouldBe(catalogue.count);
        var artists = Load<ConfigArtistDiscovery>("Discovery_mapping_artist_1");
        catalogue.GetAllIdSongs().ShouldBeUnique();
        catalogue.Select(song => song.troveID).ShouldBeUnique();
        foreach (var list in new[] { ShippedTables.TutorialSongs, "kid_songdata_1", "Chordara_SongData_custom_match_1", "Chordara_SongData_genre_1", "Chordara_SongData_shard_1" })
            CheckSongs(Songs(list), artists, list);
        CheckSongs(catalogue, artists, "main list");
        Songs(ShippedTables.TutorialSongs).GetSongDataItemById(-1).ShouldNotBeNull();
        CheckAgainstFacts(catalogue);

        foreach (var name in new[] { "Chordara_Songpack_2019_Apr1.csv_1", "kid_songpack_1" }) CheckPacks(Load<ConfigSongPack>(name), catalogue);
        CheckMap(Text(ShippedTables.MapPages), catalogue);
        CheckRewards();
        CheckCosmetics(Load<ConfigCosmeticsShop>("Chordara_cosmetics_1"));
        var pictures = Load<ConfigPlaylistIcon>("Chordara_Playlist_Icon");
        (pictures.records.Count(static picture => picture.IsFavorite), pictures.records.Count(static picture => picture.IsPremium)).ShouldBe((1, 1));
        pictures.ShouldAllBe(static picture => Stage.Drawing.Art.Has(picture.iconUrl) && Stage.Drawing.Art.Has(picture.widecardUrl));
        var playlists = new ConfigPersistentPlaylist();
        playlists.ManualParse(Text(ConfigPersistentPlaylist.FileName));
        playlists.GetSortedPlaylists().ShouldNotBeEmpty();
        playlists.GetSortedPlaylists().ShouldAllBe(list => Stage.Drawing.Art.Has(list.avatarUrl) && Stage.Drawing.Art.Has(list.widecardUrl)
            && list.songIds.All(id => catalogue.Any(song => song.troveID == id)));
        CheckLayout(remote, Load<ConfigSongPack>("kid_songpack_1"));

        JsonMapper.Read<GameSpinoffConfig>(Text(ShippedTables.Edition)).ShouldNotBeNull();
        JsonMapper.Read<List<AbTestModel>>(Text("focusabtest")).ShouldNotBeNull();
        JsonDocument.Parse(Text("LongNoteAhap")).Dispose();
        Text("word_hunt_words").Trim().Split('\n').ShouldAllBe(word => word.All(char.IsAsciiLetterUpper) && word.Length > 3);
        QuestManager.ReadPacks(Text("quest_new")).ShouldAllBe(pack => pack.quests.Count == 3 && pack.Rewards.Count > 0);
        JsonMapper.Read<Dictionary<string, Guid>>(Text("content-slots")).ShouldNotBeNull().Values.ShouldBeUnique();

        Directory.GetFiles(Path.Combine(Resources.Folder!, "tables")).Where(file => !file.EndsWith(".md")).Select(Path.GetFileNameWithoutExtension).Except(read).ShouldBeEmpty("tables that nothing here reads");
    }

    private static void CheckSongs(ConfigSongData songs, ConfigArtistDiscovery artists, string list)
    {
        foreach (var song in songs)
        {
            var where = $"{song.songName} in {list}";
            Resources.Exists(song.urlAudioFile).ShouldBeTrue(where);
            Resources.Exists(song.urlNoteData).ShouldBeTrue(where);
            (song.musicaliztionMidi.Length == 0 || Resources.Exists(song.musicaliztionMidi)).ShouldBeTrue(where);
            song.Types_S.ShouldNotBe(SongTypes.NONE, where);
            song.troveID.ShouldNotBeEmpty(where);
            song.SongTrackClip.Count.ShouldBe(song.SongTrackSpeed.Count, where);
            artists.GetArtistById(song.artistId).ShouldNotBeNull(where);
            song.SongGenres.ShouldNotBeEmpty(where);
            song.SongGenres.ShouldAllBe(genre => GenreController.GetGenreConfigInfo(genre) != null, where);
            song.GetDifficultText().ShouldBeOneOf("Easy", "Medium", "Hard");
        }
    }

    /// <summary>The lists are made from the songs' facts; they fall behind when somebody forgets to make them again.</summary>
    private static void CheckAgainstFacts(ConfigSongData catalogue)
    {
        using var facts = JsonDocument.Parse(ShippedTables.Text("songs")!);
        foreach (var fact in facts.RootElement.GetProperty("songs").EnumerateArray())
        {
            var id = fact.GetProperty("id").GetInt32();
            if (id < 1) continue;
            var song = catalogue.GetSongDataItemById(id).ShouldNotBeNull("run: dotnet run tools/Tables.cs");
            song.str_SongClip.ShouldBe(fact.GetProperty("str_SongClip").GetString(), "run: dotnet run tools/Tables.cs");
        }
    }

    private static void CheckPacks(ConfigSongPack packs, ConfigSongData catalogue)
    {
        foreach (var pack in packs)
        {
            pack.SongIDs.ShouldNotBeEmpty(pack.albumName);
            pack.SongIDs.ShouldAllBe(id => catalogue.GetSongDataItemById(int.Parse(id)) != null, pack.albumName);
            pack.TypeP.ShouldNotBe(TypesPack.NONE, pack.albumName);
        }
        packs.TakeLast(3).ShouldAllBe(pack => pack.group_pack == GROUP_PACK.NORMAL);
        packs.Select(pack => pack.id).ShouldBeUnique();
    }

    private static void CheckMap(string text, ConfigSongData catalogue)
    {
        var pages = JsonMapper.Read<MapDataPositionList>(text)!.maps;
        pages.Sum(page => page.items.Count).ShouldBeGreaterThanOrEqualTo(catalogue.count);
        pages[0].amountStarUnlock.ShouldBe(0);
        for (var i = 1; i < pages.Count; i++)
        {
            pages[i].amountStarUnlock.ShouldBeGreaterThan(pages[i - 1].amountStarUnlock);
            pages[i].amountStarUnlock.ShouldBeLessThanOrEqualTo(3 * pages.Take(i).Sum(page => page.items.Count));
        }
    }

    private void CheckRewards()
    {
        Load<ConfigDailyReward>("configDailyReward").Select(row => row.day).ShouldBe(Enumerable.Range(1, 28));
        Load<ConfigLevelReward>("configLevelReward").GetDataLevel().ShouldBeInOrder();
        Load<ConfigUserLevel>("configlevel").GetMaxLevelInConfig().ShouldBe(99);
        Load<ConfigWordHuntReward>("Chordara_word_hunt_1").Select(row => row.Reward.quantity).ShouldAllBe(quantity => quantity > 0);
        Load<ConfigKidModeAvatar>("Avt_Kid%20Mode_map_1").GetAvatars().ShouldNotBeEmpty();
        var badges = Load<ConfigBadge>(ShippedTables.Badges);
        badges.GetAllTypeBadge().Count.ShouldBe(5);
        badges.Select(badge => badge.id).ShouldBeUnique();
        Load<ConfigDailyQuest>("ConfigDailyQuest").Where(task => task.levelUnlock == 0).Select(task => task.dayGroup).Distinct().Count().ShouldBe(7);
        Load<ConfigDailyQuest>("ConfigDailyQuest").ShouldAllBe(task => Enum.IsDefined(task.GetQuestType()) && Localization.Has(task.description));
    }

    private static void CheckCosmetics(ConfigCosmeticsShop shop)
    {
        shop.GetTileById(101)!.currencyType.ShouldBe("default");
        shop.GetThemeById(201)!.currencyType.ShouldBe("default");
        shop.GetTileById(ABTestManager.Instance.CosmeticShop.idRewardTile)!.currencyType.ShouldBe("free");
        shop.GetThemeById(ABTestManager.Instance.CosmeticShop.idRewardTheme)!.currencyType.ShouldBe("free");
    }

    private static void CheckLayout(GameConfigFirebase remote, ConfigSongPack kidPacks)
    {
        remote.DiscoveryLayout.data.Select(section => section.pos).ShouldBeUnique();
        remote.DiscoveryLayout.data.ShouldAllBe(section => Localization.Has(section.localized));
        var kid = JsonMapper.Read<List<DiscoveryCateModel>>(AbtestController.Instance.GetDataOptionAb(ABName.AB_KID_MODE))!;
        kid.ShouldAllBe(section => Localization.Has(section.localized));
        kid.ShouldAllBe(section => section.packid == 0 || kidPacks.GetPackById(section.packid) != null);
        remote.GetListAllAbtest().ShouldAllBe(test => test.GetAbName() != ABName.UNDEFINED && test.GetState() == AbTestState.FOCUS);
    }
}
