using Game.App;
using Game.Config;
using Game.Content;
using Game.Ui.Songs;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Switches to the songs that wait for their approval. From the next start on, each asks for its files before it plays.</summary>
public sealed class GMApprovalProcess : ToolPanel
{
    private const string GM_TOOL_APPROVAL_PROCESS = "gm_tool_approval_process";

    public override string Title => "Approval";

    public static void Start() => SongStart.Chooser = TroveHelper.Instance.gmApprovalProcess ? Choose : null;

    public override void Draw(Gui gui)
    {
        var isOn = Preferences.GetInt(GM_TOOL_APPROVAL_PROCESS) != 0;
        if (gui.Button(isOn ? "Approval Process ON" : "Approval Process OFF", isOn))
        {
            Preferences.SetInt(GM_TOOL_APPROVAL_PROCESS, isOn ? 0 : 1);
            Preferences.FlushAside();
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
            play();
        },
    });
}
