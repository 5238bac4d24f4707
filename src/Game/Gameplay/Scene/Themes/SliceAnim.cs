using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>A theme's background that goes from phase to phase with the stars of the run, and has a look for fever.</summary>
public class SliceAnim : Component
{
    /// <summary>The phase to show when fever ends.</summary>
    public int? phaseBkup;

    public ThemeNormal? theme;

    public bool bInitialized { get; private set; }

    public int Phase { get; private set; }

    public void Init()
    {
        bInitialized = true;
        RunPhase(0);
    }

    public void RunPhase(int phase)
    {
        Phase = phase;
        theme?.OnChangeActionPhase(phase);
    }

    public void RunBgFeverMode(bool isOn)
    {
        if (isOn || phaseBkup is not { } phase) return;
        phaseBkup = null;
        RunPhase(phase);
    }
}
