/*
 * Offers one pack on a card over a dimmed stage. Build lays the card out once and leaves it
 * switched off; ShowTrialStep fills it for a pack and switches it on. Buying and leaving are both
 * handed to the TrialThemesCtrl given to Build, so nothing is decided here.
 */
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Offers a pack whose song was tried: its picture, what is in it, and its price in diamonds.</summary>
public sealed class TrialContent : Component
{
    private Dialog card = null!;
    private Image trialImage = null!;
    private PriceButton price = null!;
    private TrialThemesCtrl trial = null!;

    internal static TrialContent Build(Box place, TrialThemesCtrl trial) => place.Node.Add<TrialContent>(it =>
    {
        it.trial = trial;
        place.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(0.7f)).IsTarget = true;
        it.card = Dialog.Build(place.AddBox("Card").Fill().Node, close: trial.ReturnSongList);
        it.trialImage = it.card.AddCover(420);
        var buy = it.card.Content.AddBox("Buy");
        buy.Height = 132;
        it.price = buy.AddPart<PriceButton>().Wide(560);
        // TrialThemesCtrl.IsOffering reads this switch, so it has to be off until a pack is shown.
        place.Node.IsOn = false;
    });

    public void ShowTrialStep(ConfigSongPackItem pack)
    {
        trialImage.ShowCover(pack.trialimage);
        card.Say(Words.Plain(pack.ShownDescription), Words.Plain(pack.ShownName));
        // A pack that is already bought shows as owned, and the button is then not given BuyPack.
        if (ConfigSongPack.SongPackBought(pack.id.ToString())) price.ShowOwned();
        else price.Show("items/diamond", pack.priceDiamond, PlayerDataService.Instance.GetRuby(), trial.BuyPack, trial.BuyPack);
        Node.IsOn = true;
        card.Card.Enter();
    }
}
