using Game.Config;
using Game.Profile;

namespace Game.Ui.Songs;

/// <summary>A song that opens with collected music notes; before that it leads to the battles, where they are earned.</summary>
public sealed class SongShardDiscoverItem : SongDiscoveryItem
{
    public override void OnSongClicked()
    {
        if (_data == null) return;
        if (IsLocked(_data)) MessageBus.Annouce(MessageBusType.LockSongShard, MergeSceneType.ONLINE);
        else PlaySong(_data);
    }

    protected override bool IsLocked(ConfigSongDataItem song) => !PlayerDataService.Instance.GetPlayerData().song_buy.ContainsKey(song.IdToString);
}
