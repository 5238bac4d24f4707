using Game.Cosmetics;
using Game.Ui.Menu;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Tells the player once of each party that has begun, when he is in the menu and nothing else wants him.</summary>
public static class PartyNews
{
    private const string Told = "party_told_";

    public static void Start()
    {
        PopupSessionController.Visited -= Tell;
        PopupSessionController.Visited += Tell;
    }

    private static void Tell()
    {
        if (AlbumPromoFeature.Current is not { } party || Preferences.GetInt(Told + party.PartyId) == 1) return;
        if (ANavigate.isNavigating || !PopupSessionController.IsFreeForNews) return;
        Preferences.SetInt(Told + party.PartyId, 1);
        EventNotificationsPopup.Show(new EventNotice(party.featureName, party.description, party.logoUrl, party.startAt, party.endAt));
    }
}
