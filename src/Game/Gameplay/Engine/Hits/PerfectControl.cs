using Game.Config;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Shows how precise each hit was, with a few labels that take turns.</summary>
public sealed partial class PerfectControl : Component
{
    public const int Normal = 0, Bad = 1, Good = 2, Perfect = 3;

    /// <summary>Raised for each status shown.</summary>
    public Action<int>? onShowStatus;

    public List<PerfectEffect> lstPerfect = new(4);

    /// <summary>The label whose turn is next.</summary>
    public int count;

    public bool needShow = true;

    /// <summary>Grades a press on a note that is measured in pixels: by how far its middle is from the line.</summary>
    /// <returns>3 for a perfect press, 2 for a good one, 1 for all others, a press far from the line among them.</returns>
    public static int StatusOf(float line, float press, float middle)
    {
        var config = ConfigManager.Tuning;
        if (Math.Abs(line - press) >= config.DISTANCE_WITH_NOTE) return Bad;
        var distance = Math.Abs(line - middle);
        return distance < config.DISTANCE_PERFECT ? Perfect : distance < config.DISTANCE_GOOD ? Good : Bad;
    }

    /// <summary>Another word takes the place of these.</summary>
    public void Hide()
    {
        foreach (var label in lstPerfect) label.Hide();
    }

    /// <summary>A layout without these labels hides them; once that is noticed they stay silent.</summary>
    public void ShowStatus(int status)
    {
        if (!needShow) return;
        if (!Node.IsVisible)
        {
            needShow = false;
            return;
        }
        onShowStatus?.Invoke(status);
        // The word before would show through while it fades.
        lstPerfect[(count + lstPerfect.Count - 1) % lstPerfect.Count].Hide();
        var label = lstPerfect[count];
        if (status == Good) label.ShowGood();
        else if (status == Bad) label.ShowBad();
        else if (status == Normal) label.ShowNormal();
        else label.ShowPerfect();
        count = (count + 1) % lstPerfect.Count;
    }
}
