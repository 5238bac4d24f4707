using Stage.Nodes;
using Stage.Pointers;

namespace Game.Onboarding;

/// <summary>Hears taps on a surface that is no button and gives no sign of it.</summary>
internal sealed class TapCatcher : Component, IPointerClick
{
    public Action? Tapped { get; set; }

    void IPointerClick.PointerClick(in Pointer pointer) => Tapped?.Invoke();
}
