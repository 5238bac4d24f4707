using System.Text.Json.Serialization;
using Game.Charts;
using Game.Config;

namespace Game.Ui.Songs;

public partial class LocalSongPack
{
    /// <summary>The player's own songs, newest first.</summary>
    public sealed class LocalSongPackData() : DataItemSongList(ItemSongType.LOCAL_SONG_PACK)
    {
        [JsonIgnore] public bool isExpanded;
        [JsonIgnore] public int index;
        public List<LocalSongItem> songDataItems = [];
    }

    /// <summary>One song that the player brought along.</summary>
    public sealed class LocalSongItem() : DataItemSongList(ItemSongType.LOCAL_SONG)
    {
        public int id;
        /// <summary>Place in the pack, from 1.</summary>
        [JsonIgnore] public int index;
        public string songName = "";
        public string urlNoteData = "";
        public string urlAudioFile = "";
        public string songTrackClip = "";
        /// <summary>Beats per minute, which tell how hard the song is; 0 while it has no chart.</summary>
        public int bpm;

        private ConfigSongDataItem? configSongDataItem;

        /// <summary>The record under which the game plays the song; its chart is made from the sound.</summary>
        public ConfigSongDataItem ConfigSongDataItem => configSongDataItem ??= new ConfigSongDataItem(ItemSongType.LOCAL_SONG)
        {
            id = id,
            songName = songName,
            urlAudioFile = urlAudioFile,
            urlPreview = urlAudioFile,
            types_Str = nameof(SongTypes.AUTO_GENERATED),
            str_SongSpeed = "1;1;1",
            str_SongClip = "0;0;0",
            ActionPhase = "DEFAULT",
            Category = 1,
            gameSpeedBegin = 1,
            gameSpeedIncrease = 0.25f,
            beginDistanceBySecond = bpm > 0 ? bpm * LevelLoader2.TilePerBPM : 1900,
            addExtraDistance = 1000,
            indexInList = index,
        };
    }
}
