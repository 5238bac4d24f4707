namespace Game.Config;

/// <summary>Puts everything that ships in place at once: for tests and tools that want the game's songs without its start-up.</summary>
public static class ShippedConfiguration
{
    public static void Install()
    {
        var config = ConfigManager.Instance;
        config.configs ??= new GameConfigModel();
        config.versionsData ??= new GameVersionModel();
        FireBaseConfigManager.Instance.LoadLocal();
        if (!AbtestController.Instance.init) AbtestController.Instance.RunAbSystem(false);
        config.spinoffConfig = ShippedTables.Record<GameSpinoffConfig>(ShippedTables.Edition);
        config.configMapData = ShippedTables.Record<MapDataPositionList>(ShippedTables.MapPages);
        config.configTutorialSongData = Songs(ShippedTables.TutorialSongs);
        config.configSongData = Songs(ShippedTables.MainSongs);
        config.ConfigOnlineSong = Songs("Chordara_SongData_custom_match_1");
        config.ConfigGenreSong = Songs("Chordara_SongData_genre_1");
        config.configBadge = Table<ConfigBadge>(ShippedTables.Badges);
        config.configArtistDiscovery = Table<ConfigArtistDiscovery>("Discovery_mapping_artist_1");
        config.ConfigPlaylistIcon = Table<ConfigPlaylistIcon>("Chordara_Playlist_Icon");
        config.config_daily_reward = Table<ConfigDailyReward>("configDailyReward");
        config.config_level_reward = Table<ConfigLevelReward>("configLevelReward");
        config.configUserLevel = Table<ConfigUserLevel>("configlevel");
        config.configWordHunt = Table<ConfigWordHuntReward>("Chordara_word_hunt_1");
        config.configKidModeAvatar = Table<ConfigKidModeAvatar>("Avt_Kid%20Mode_map_1");
        config.CosmeticsShop = Table<ConfigCosmeticsShop>("Chordara_cosmetics_1");
        config.configSongPack = Table<ConfigSongPack>("Chordara_Songpack_2019_Apr1.csv_1");
        config.configSongPack.RefreshAllPacks();
    }

    /// <summary>A shipped song list, read at once.</summary>
    public static ConfigSongData Songs(string name)
    {
        var table = new ConfigSongData();
        var frames = table.ManualParseDataSequence(ShippedTables.Text(name), null);
        while (frames.MoveNext()) { }
        return table;
    }

    /// <summary>A shipped table; one that is missing or broken throws.</summary>
    public static T Table<T>(string name) where T : IConfigDataTable, new()
    {
        var table = new T();
        table.LoadFromString(ShippedTables.Text(name) ?? throw new FileNotFoundException($"The shipped table \"{name}\" is missing"));
        return table;
    }
}
