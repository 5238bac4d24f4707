/*
 * Puts a choice of files in front of a song's play. Start sets SongStart.Chooser according to the
 * approval flag, and Choose then opens ApprovalProcessPopup with the song's id and the current
 * slot ids. The button in Draw flips the stored switch and clears the Trove state, but leaves the
 * chooser as Start set it.
 */
using Game.App;
using Game.Config;
using Game.Content;
using Game.Ui.Songs;

namespace Game.DevTools;

/// <summary>Switches to the songs that wait for their approval. From the next start on, each asks for its files before it plays.</summary>
public sealed class GMApprovalProcess : ToolPanel
{
    public override string Title => "Approval";

    public static void Start() => SongStart.Chooser = TroveHelper.Instance.gmApprovalProcess ? Choose : null;

    public override void Draw(Gui gui)
    {
        var isOn = StoredSwitch.IsOn(TroveHelper.APPROVAL_PROCESS);
        if (gui.Button(isOn ? "Approval Process ON" : "Approval Process OFF", isOn))
        {
            StoredSwitch.Flip(TroveHelper.APPROVAL_PROCESS);
            TroveHelper.Instance.ClearTroveState();
        }
        gui.Text("It counts from the next start on.", Palette.QuietText);
    }

    private static void Choose(ConfigSongDataItem song, Action play) => SV_Root.Instance.LoadScreen(nameof(ApprovalProcessPopup), new ApprovalProcessData
    {
        songId = song.troveID,
        mp3SlotId = TroveHelper.Instance.CurrentBGMSlotId,
        levelDesignSlotId = TroveHelper.Instance.CurrentLevelDataSlotId,
        onBtnPlayClicked = (music, level) =>
        {
            (TroveHelper.Instance.CurrentBGMContentId, TroveHelper.Instance.CurrentLevelDataContentId) = (music, level);
            // Runs after both ids are stored, so the song starts with the chosen versions already
            // in place.
            play();
        },
    });
}
