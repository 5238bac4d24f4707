using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Tweens;

namespace Game.Online;

// The notes that a quick match has brought, and the song that opened with them.
public sealed partial class ResultOnlineControllerSyncOp3
{
    private const float BeforeNotes = 1, BeforeSong = 1.2f;

    /// <summary>What the player had before; below 0 when the match brings none.</summary>
    private int notesBefore = -1;

    private ConfigSongDataItem? songData;

    private static int Notes => PlayerDataService.Instance.GetPlayerData().SyncLocalData.CurrentSongShard;

    /// <summary>Gives what the place brings; the result shows it.</summary>
    public void Init(int place)
    {
        notesBefore = Notes;
        songData = SongShards.Grant(place);
    }

    private void ShowNotes()
    {
        if (notesBefore < 0 || Array.Find(listItem, static row => row.isMe) is not { } own) return;
        var goal = ABTestManager.Instance.ABTestNextEvolution.unlockShard;
        own.songShardSlider.Node.IsOn = true;
        own.Arrange();
        own.songShardSlider.Show(Math.Min(notesBefore, goal), goal, isSmall: true);
        Tween.Call(BeforeNotes, () => own.songShardSlider.Show(songData != null ? goal : Notes, goal, isSmall: true), this).RealTime();
        if (songData is { } opened)
            Tween.Call(BeforeNotes + BeforeSong, () => SV_Root.Instance.LoadPopup(nameof(NotesSongPopup), new NotesSongPopup.Data(opened, () => PlayAlone(opened))), this).RealTime();
    }
}
