using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Rewards a long run of perfect hits: the stage takes another colour, tiles their fever look, and points count twice.</summary>
/// <remarks>Its particles stand in FeverModeController.Template.cs.</remarks>
public sealed partial class FeverModeController : Component
{
    public bool enable;

    /// <summary>Play behind the tiles while fever lasts.</summary>
    public Particles[] bgParticles = [];

    /// <summary>One colour for each phase.</summary>
    public Tint[] changeColor = [Tint.FromRgb(0xFF7AD9), Tint.FromRgb(0xE052E8), Tint.FromRgb(0xC77BFF)];

    public bool isInfeverMode;

    /// <summary>The run of perfect hits that it takes.</summary>
    public int numKeepCombo = 30;

    public int curColor;

    /// <summary>Real time at which fever began.</summary>
    public double timeStart;

    /// <summary>In this variant the run of perfect hits has no say.</summary>
    public bool needSliceAnim;

    /// <summary>The form of fever that the player's test asks for, "on" or another; none outside the test.</summary>
    public static string? Variant => TestFields is [_, var variant] ? variant : null;

    private static string[] TestFields => AbtestController.Instance.GetDataOptionAb(ABName.AB_FEVER_MODE5).Split('|');

    public Tint GetCurrentColor() => changeColor[curColor];

    public Tint GetPrevColor() => changeColor[Math.Max(curColor - 1, 0)];

    public void UpdatePhaseColor(int phase) => curColor = Math.Min(phase, changeColor.Length - 1);

    public void CheckFeverModeCondition(int streakPerfect)
    {
        if (!enable || needSliceAnim) return;
        if (isInfeverMode && streakPerfect <= numKeepCombo) StopFeverMode();
        else if (!isInfeverMode && streakPerfect >= numKeepCombo) StartFeverMode();
    }

    protected override void Created()
    {
        enable = AbtestController.Instance.GetOptionAb(ABName.AB_FEVER_MODE5) >= 0;
        if (TestFields is not [var streak, var variant]) return;
        needSliceAnim = variant == "on";
        numKeepCombo = int.TryParse(streak, out var number) ? number : 30;
    }

    /// <summary>Songs with moods of their own keep their air clear.</summary>
    private bool HasParticles => needSliceAnim || !GlobalService.Instance.IsMoodChangeAvailable;

    private void StartFeverMode()
    {
        isInfeverMode = true;
        timeStart = Time.RealNow;
        MessageBus.Annouce(MessageBusType.FeverModeColor, GetCurrentColor());
        if (!HasParticles) return;
        foreach (var particles in bgParticles) particles.Play();
    }

    private void StopFeverMode()
    {
        SongRun.Current.Reach(RunMoment.FeverOver);
        isInfeverMode = false;
        MessageBus.Annouce(MessageBusType.FeverModeColor, Tint.White);
        if (!HasParticles) return;
        foreach (var particles in bgParticles) particles.Stop();
    }
}
