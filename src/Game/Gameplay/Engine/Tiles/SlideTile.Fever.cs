using Stage.Drawing;

namespace Game.Gameplay.Engine;

// A path has no second picture for fever: it changes its colours.
public sealed partial class SlideTile
{
    /// <summary>From the path's foot up; none leaves it as it is.</summary>
    public List<Tint> feverColours = [];

    private List<Tint> usualColours = [];
    private bool isFeverShown;

    public override void OnFeverModeActivate(Message message)
    {
        if (!ignoreFeverMess) ShowFever(message.data is Tint colour && !IsWhite(colour));
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (MessageBus.IsInstanceValid()) MessageBus.Instance.Unsubscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }

    private void ListenToFever()
    {
        usualColours = tileRenderer.lineMesh.pointColors;
        MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }

    private void ShowFever(bool isOn)
    {
        isOn &= !ignoreFeverMess && feverColours.Count > 0;
        if (isOn == isFeverShown) return;
        isFeverShown = isOn;
        tileRenderer.Repaint(isOn ? feverColours : usualColours);
    }
}
