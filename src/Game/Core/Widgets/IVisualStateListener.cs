namespace Game.Core;

/// <summary>A component that hears of each change of a <see cref="VisualState"/> it is listed at.</summary>
public interface IVisualStateListener
{
    void OnVSChange();
}
