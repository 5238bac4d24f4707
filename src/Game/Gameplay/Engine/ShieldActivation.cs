using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Turns a fault into a short time in which nothing can be lost.</summary>
public partial class ShieldActivation : Component
{
    public bool IsShieldActive { get; private set; }

    public bool IsNewGameplay { get; private set; }

    public int RemainingShields { get; private set; }

    public void Setup() { }

    public bool ActivateShield() => false;

    public void CountDownShield(float deltaTime) { }

    public void SetupShieldOneTime() { }

    public void QuitGameplay() { }

    public void DeActiveBtnExit(bool interactable) { }

    public void HideShieldUI() { }
}
