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
