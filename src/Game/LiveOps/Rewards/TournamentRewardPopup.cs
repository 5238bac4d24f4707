using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Shows several rewards at once: those of missions, word hunts and tournaments.</summary>
public sealed class TournamentRewardPopup : SVView
{
    private Kit.Rewards table = null!;
    private TournamentRewardPopupData? given;

    public override void OnSet(object? data)
    {
        given = data as TournamentRewardPopupData;
        if (given == null) return;
        table.Show(given.Heading.IsEmpty ? "1427" : given.Heading, given.Second, [.. given.Rewards.Where(static reward => reward.type != QuestRewardType.INVALID)
            .Select(static reward => new RewardPiece(reward.GetArt(), Words.Plain($"+{reward.quantity:N0}"), reward.GetName()))], OnKeyBack);
        AudioEffectManager.Instance.PlayOpenBoxEffect();
    }

    public override void OnKeyBack()
    {
        OnClose();
        var taken = given?.Taken;
        given = null;
        taken?.Invoke();
        MessageBus.Annouce(MessageBusType.CloseRewardTournament);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.TournamentRewardPopup))]
    private static void Build(Node node) => node.Add<TournamentRewardPopup>(popup => popup.table = Kit.Rewards.Build(node));
}
