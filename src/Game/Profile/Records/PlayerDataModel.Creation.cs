using Game.Config;
using Stage.Device;

namespace Game.Profile;

// How a profile begins.
public partial class PlayerDataModel
{
    /// <summary>The start for a stored copy, whose keys are then put over these values.</summary>
    public PlayerDataModel() => Init();

    /// <summary>A new player, who gets the first song of the catalogue.</summary>
    public PlayerDataModel(int _)
    {
        device_id = device_sync_name = SystemHelper.deviceUniqueID;
        Init();
        if (ConfigManager.Instance is { configSongData.count: > 0, configsFrb: not { TutorialFlow.NeedRearrange: true } } config)
        {
            var song = config.configSongData.GetFirstSong();
            last_song_played_id = song.IdToString;
            SetSongData(song.GetCorrectSongId(), new PlayerSongModel(song.id, 0, 0, 0, 0, false, song.troveID));
        }
        SetupDeviceInfo();
    }

    public void Init()
    {
        index_update = 1;
        sotdList = [];
        level = 1;
        ruby = coin = total_ruby = rubies_achive = rubies_spend = total_friend = 0;
        last_login = 0;
        country = facebook_id = facebook_name = facebook_firstName = facebook_middleName = facebook_lastName = "";
        facebook_location = birth_day = email = one_signal = "";
        song_buy = [];
        songpack_buy = [];
        is_need_save = is_need_sync = false;
        sync_local_data = new SyncLocalData();
    }

    /// <summary>Notes on which device the profile is played.</summary>
    public void SetupDeviceInfo()
    {
        device_model = DeviceInfo.Model;
        device_os = DeviceInfo.System;
        device_name = Environment.MachineName;
    }

    /// <summary>Marks a change that must be saved and reach the cloud.</summary>
    public void NeedSave() => is_need_save = is_need_sync = true;

    /// <summary>Marks a change that only this device keeps.</summary>
    public void NeedSaveOnly() => is_need_save = true;
}
