using Game.App;
using Game.Config;
using Game.Kit;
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
        if (notesBefore < 0) return;
        var goal = ABTestManager.Instance.ABTestNextEvolution.unlockShard;
        songShardSlider.Box.Above!.Node.IsOn = true;
        songShardSlider.Show(Math.Min(notesBefore, goal), goal);
        songShardSlider.Box.Above.Enter(delay: BeforeNotes / 2);
        Tween.Call(BeforeNotes, () => songShardSlider.Show(songData != null ? goal : Notes, goal), this).RealTime();
        if (songData is { } opened)
            Tween.Call(BeforeNotes + BeforeSong, () => SV_Root.Instance.LoadPopup(nameof(NotesSongPopup), new NotesSongPopup.Data(opened, () => PlayAlone(opened))), this).RealTime();
    }
}
