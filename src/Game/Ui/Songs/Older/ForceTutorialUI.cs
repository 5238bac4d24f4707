using System.Numerics;
using Game.App;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Points at what a new player should tap in the older list of songs. It is opened with that list.</summary>
public sealed class ForceTutorialUI : SSController
{
    public Node main = null!;
    public Node pontForceClick = null!;
    public Label lblMessage = null!;

    public override void OnSet(object? data)
    {
        if (data is not SongListView list) return;
        list.setPosPointTutorial = SetPosPointTutorial;
        SetPosPointTutorial(list.posPoint, list.currentStep);
    }

    /// <summary>The lesson cannot be left.</summary>
    public override void OnKeyBack() { }

    private void SetPosPointTutorial(Vector2 place, int step)
    {
        Logger.Info($"SetPosPointTutorial {place}");
        pontForceClick.LocalPosition = new Vector3(place, 0);
        if (step is 1 or 2) lblMessage.Text = Localization.Get(step == 1 ? "315" : "316");
    }
}
