using Game.Profile;
using Stage.Frame;

namespace Game.Charts;

// What the loader reports of its steps.
public sealed partial class LevelLoader2
{
    private const string Tag = LogV2Type.LOAD_SONG_DATA;

    private double stepBegan;

    private float StepSeconds => (float)(Time.RealNow - stepBegan);

    private string Origin(bool isLocal) => isFailTroveDownload ? "flow_trove" : isLocal ? "local" : "online";

    private void LogFile(string name, string from, params ReadOnlySpan<object> more) =>
        Usage.Report(name, ["from", from, "song_id", Song.id, "song_trove_id", Song.troveID, .. more]);

    /// <summary>Only the first song of a new player is followed this closely.</summary>
    internal static void LogFirstRun(string name)
    {
        if (!GlobalService.Instance.IsNewUser() || PlayerDataService.Instance.isTutorialDone) return;
        if (name == "load MP3")
        {
            Usage.Report(name);
            name = "FN Tutorial In Gameplay";
        }
        Usage.Report(name, "from", "onboarding");
    }
}
