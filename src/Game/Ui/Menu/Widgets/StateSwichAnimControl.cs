using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>What the older menus share about their side screens: which one is open, and whether one is on its way.</summary>
public sealed class StateSwichAnimControl : Component
{
    private MergeSceneType curent;

    public static StateSwichAnimControl? Instance { get; private set; }

    /// <summary>A drop or a rise is under way.</summary>
    public bool docRunning { get; set; }

    /// <summary>A slide to the side is under way.</summary>
    public bool ngangRunning { get; set; }

    /// <summary>A new switch may start.</summary>
    public bool activeInScene { get; set; } = true;

    public MergeSceneType beforeSceneSwichAvtive { get; private set; }

    public MergeSceneType currenSceneSwichAvtive
    {
        get => curent;
        set
        {
            if (value == curent) return;
            (beforeSceneSwichAvtive, curent) = (curent, value);
        }
    }

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }
}
