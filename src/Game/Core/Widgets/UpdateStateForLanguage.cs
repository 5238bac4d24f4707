using Stage.Nodes;

namespace Game.Core;

/// <summary>Shows the look named like the player's language, or "DEFAULT" where there is none.</summary>
public sealed class UpdateStateForLanguage : Component
{
    private const string fallback = "DEFAULT";

    public VisualState? look;

    protected override void Enabled()
    {
        Localization.Changed += Refresh;
        Refresh();
    }

    protected override void Disabled() => Localization.Changed -= Refresh;

    private void Refresh()
    {
        look ??= Node.Get<VisualState>();
        look?.SetState(look.stateNames.Contains(Localization.Language) ? Localization.Language : fallback);
    }
}
