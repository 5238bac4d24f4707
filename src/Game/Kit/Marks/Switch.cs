using System.Numerics;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>On or off; the knob slides over.</summary>
public sealed class Switch : Part
{
    private const float Off = -28, On = 28;

    private Box knob = null!;

    public Toggle Toggle { get; private set; } = null!;

    protected internal override Vector2 NaturalSize => new(120, 64);

    protected internal override void Lay()
    {
        var (off, on) = (Box.AddBox("Off").Fill(), Box.AddBox("On").Fill());
        off.AddArt("ui/toggle-off");
        on.AddArt("ui/toggle-on");
        knob = Box.AddBox("Knob").PlaceMiddle(Anchor.Middle, Off, 0, 60, 60);
        knob.AddArt("ui/knob");
        Toggle = Box.With<Toggle>(toggle => (toggle.OffMark, toggle.OnMark, toggle.Reach) = (off.Node, on.Node, Space.ReachOf(64)));
        Toggle.Changed += value => knob.MoveXTo(value ? On : Off, Motions.LeaveSeconds).Ease(Ease.OutCubic).RealTime();
    }

    public Switch Show(bool isOn)
    {
        Toggle.SetQuietly(isOn);
        Tween.Stop(knob);
        knob.Position = knob.Position with { X = isOn ? On : Off };
        return this;
    }
}
