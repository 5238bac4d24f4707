using Game.Analytics;
using Game.Kit;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Tells of the party that goes on, and leads to what it offers. Without a party it is not there.</summary>
public sealed class CrossPromoCard : Component
{
    private HeroCard card = null!;
    private string jsonAction = "";

    public void Refresh()
    {
        var party = AlbumPromoFeature.Current;
        Node.IsOn = party != null;
        if (party == null) return;
        jsonAction = party.buttonAction;
        card.Show(party.logoUrl, party.featureName, party.description, "next");
    }

    protected override void Created() => card = Get<HeroCard>()!.OnClick(() =>
    {
        if (string.IsNullOrWhiteSpace(jsonAction)) return;
        ActionSystem.ExecuteAction(jsonAction);
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("crosspromo_click", new Dictionary<string, object?> { ["party_id"] = AlbumPromoFeature.Current?.PartyId });
    });
}
