using Game.App;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>Shows what the player was given. It is theirs before it shows, so that nothing can get lost on the way.</summary>
public sealed class GotReward : SVView
{
    private const string Name = "GotReward";

    private sealed record Gift(string Art, int Count, Words Heading, Action? Taken);

    private Reward reward = null!;
    private Gift? gift;

    /// <param name="art">Such as "items/coin".</param>
    public static void Show(string art, int count, Words heading, Action? taken = null) => SV_Root.Instance.LoadPopup(Name, new Gift(art, count, heading, taken));

    public override void OnSet(object? data)
    {
        gift = data as Gift;
        if (gift == null) return;
        reward.FliesTo = ChipOf(gift.Art);
        reward.Show(gift.Art, gift.Count, gift.Heading, OnKeyBack);
        AudioEffectManager.Instance.PlayOpenBoxEffect();
    }

    public override void OnKeyBack()
    {
        OnClose();
        var taken = gift?.Taken;
        gift = null;
        taken?.Invoke();
    }

    /// <summary>Where the player's coins or diamonds are counted, if that is in sight.</summary>
    private static Box? ChipOf(string art) => (art switch
    {
        "items/coin" => SceneTree.Find<CoinTopbar>(hidden: false)?.Node,
        "items/diamond" => SceneTree.Find<DiamondTopbar>(hidden: false)?.Node,
        _ => null,
    })?.Get<CurrencyChip>()?.Target;

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<GotReward>(view => view.reward = Reward.Build(node));
}
