using Stage.Storage;

namespace Game.DevTools;

/// <summary>The way to the panel for those who approve songs. The setting "approvalCode" lets them in.</summary>
public sealed class GMApprovalProcessFlow : HiddenAccess
{
    private static bool alreadySuccess;

    protected override string? Code => Settings.Secret("approvalCode");

    protected override bool IsUnlocked { get => alreadySuccess; set => alreadySuccess = value; }

    protected override void ShowGM() => GMPanel.Instance.Open<GMApprovalProcess>();
}
