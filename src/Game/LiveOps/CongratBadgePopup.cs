using Game.App;
using Game.Kit;
using Game.Music;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Presents the badges that were won, one by one. Each flies to the badges' tab.</summary>
public sealed class CongratBadgePopup : SVView
{
    private CongratBadgePopupData? badges;
    private int currentClaimIndex;
    private Reward reward = null!;

    public override void OnSet(object? data)
    {
        (badges, currentClaimIndex) = (data as CongratBadgePopupData, 0);
        reward.FliesTo = badges is { isShowFlyAnimation: true } ? SceneTree.FindNode("TabBADGE")?.Get<Box>() : null;
        ShowBadge();
    }

    /// <summary>The badge is taken; the next one comes, or the game goes on.</summary>
    public void OnButtonClaim()
    {
        currentClaimIndex++;
        if (currentClaimIndex < badges?.listBadgeUnlock.Count)
        {
            ShowBadge();
            return;
        }
        OnClose();
        OnboardBadgeHome.Ask();
        if (badges is { isShowFlyAnimation: false }) badges.onComplete?.Invoke();
    }

    /// <summary>Nothing is lost with the back key: the badges are the player's already.</summary>
    public override void OnKeyBack()
    {
        currentClaimIndex = int.MaxValue - 1;
        OnButtonClaim();
    }

    protected override void Enabled()
    {
        base.Enabled();
        PlaySongPreviewManager.Instance.StopPreview();
    }

    private void ShowBadge()
    {
        if (badges?.listBadgeUnlock.ElementAtOrDefault(currentClaimIndex) is not { } badge) return;
        reward.Show(BadgeTrackerManager.PathOfIcon(badge), 0, badge.Title, OnButtonClaim).Explain(badge.Task);
        AudioEffectManager.Instance.PlayBadgeWin();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.CongratBadgePopup))]
    private static void Build(Node node) => node.Add<CongratBadgePopup>(popup => popup.reward = Reward.Build(node));
}
