using Game.Cosmetics;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A rock concert: fire, then notes over the audience.</summary>
public class RockThemesActionThemes : IndipendentEffectActionThemes
{
    public List<SpriteRenderer> audience = [];
    public Node? fireUp, musicNote1, musicNote2;

    /// <summary>Moves the bars of the spectrum with each touch.</summary>
    public Action<bool, bool>? spectrum;

    private AudienceCycle? cycle;

    public override void NoteTouched(bool touchOn, bool endRoundMidi)
    {
        base.NoteTouched(touchOn, endRoundMidi);
        spectrum?.Invoke(touchOn, endRoundMidi);
    }

    public override void Enter(PaintedStage place)
    {
        base.Enter(place);
        if (place.Node.GetBelow<SpectrumController>() is { } bars) spectrum = bars.NoteTouch;
    }

    protected override void Enabled()
    {
        base.Enabled();
        cycle ??= new AudienceCycle(audience);
        cycle.Stop();
        cycle.Start();
    }

    protected override void Destroyed() => cycle?.Stop();

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Show(fireUp);
        else if (phase == 3) Show(musicNote1, musicNote2);
    }
}
