using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Results;

/// <summary>The player's stars have opened the next page of the map.</summary>
public sealed class CongratUnlockMapPopup : SVView
{
    private CongratUnlockMapPopupData? _data;
    private Reward reward = null!;

    public override void OnSet(object? data)
    {
        _data = data as CongratUnlockMapPopupData;
        reward.Show("icons/map", 0, "Map.Opened", OnBackToMap, "Map.Go");
        AudioEffectManager.Instance.PlayOpenChestEffect();
    }

    public void OnBackToMap()
    {
        OnClose();
        _data?.backToMapCb?.Invoke();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.CongratUnlockMapPopup))]
    private static void Build(Node node) => node.Add<CongratUnlockMapPopup>(popup => popup.reward = Reward.Build(node));
}
