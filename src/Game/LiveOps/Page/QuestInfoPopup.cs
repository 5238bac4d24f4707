using Game.Analytics;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Explains the missions: by itself on the first visit, and later to whoever asks.</summary>
public sealed class QuestInfoPopup : SVView
{
    public static void Show()
    {
        AnalyticsHelper.Instance.LogNormal("mission_info_shown");
        SceneManager.Instance.OpenPopup(Scenes.QuestInfo, null);
    }

    /// <summary>The player sees missions; the first time he hears how they work.</summary>
    public static void Greet()
    {
        var player = PlayerDataService.Instance.GetPlayerData();
        if (!QuestManager.IsActive || player.isQuestTutDone) return;
        player.isQuestTutDone = true;
        player.NeedSave();
        PlayerDataService.Instance.Save();
        AnalyticsHelper.Instance.LogNormal("mission_info_first_shown");
        Show();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.QuestInfo))]
    private static void Build(Node node) => node.Add<QuestInfoPopup>(popup =>
    {
        var dialog = Dialog.Build(node, "Missions.Title", popup.OnClose);
        dialog.Say("Missions.Info");
        dialog.Answer("Missions.Start", popup.OnClose, ButtonLook.Primary);
    });
}
