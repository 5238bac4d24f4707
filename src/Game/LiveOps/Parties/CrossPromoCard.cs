using System.Collections;
using Game.Analytics;
using Game.Cosmetics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Tells of the party that goes on, and leads to what it offers. Without a party it is not there.</summary>
public sealed class CrossPromoCard : Component
{
    /// <summary>The words stay readable on any picture.</summary>
    private const float PictureAlpha = 0.35f;

    private HeroCard card = null!;
    private Image background = null!;
    private EventPopupItem time = null!;
    private string jsonAction = "", currentBgUrl = "";

    public void Refresh()
    {
        var party = AlbumPromoFeature.Current;
        Node.IsOn = party != null;
        if (party == null) return;
        jsonAction = party.buttonAction;
        card.Show(party.logoUrl, party.featureName, party.description, "next");
        time.Show(party.startAt, party.endAt);
        ShowBackground();
    }

    protected override void Created()
    {
        card = Get<HeroCard>()!.OnClick(() =>
        {
            if (string.IsNullOrWhiteSpace(jsonAction)) return;
            ActionSystem.ExecuteAction(jsonAction);
            AnalyticsHelper.Instance.CrossPromo_Click(AlbumPromoFeature.Current?.PartyId ?? "");
        });
        time = card.Box.AddBox("Time").PlaceMiddle(Anchor.BottomRight, -216, 42, 360, 40).AddLine("", TypeScale.Tab.OnTheRight(), Palette.Ice).Node.Add<EventPopupItem>();
        var behind = card.Box.AddBox("Background").Fill();
        behind.Node.SiblingIndex = 0;
        background = behind.AddCover(null);
        background.Colour = Tint.White.WithAlpha(PictureAlpha);
        background.Node.IsOn = false;
    }

    protected override void Enabled() => Run(TakeTurns());

    private IEnumerator TakeTurns()
    {
        while (true)
        {
            ShowBackground();
            yield return Wait.RealSeconds(1);
        }
    }

    private void ShowBackground()
    {
        var picture = AlbumPromoFeature.Current?.BackgroundAt(TimeManager.Instance.GameTime) ?? "";
        if (picture == currentBgUrl) return;
        currentBgUrl = picture;
        background.Node.IsOn = picture.Length > 0;
        background.ShowPicture(picture, "ui/card-selected");
    }
}
