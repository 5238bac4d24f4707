/*
 * Fills a dialog with a player's name, picture, level, wins, losses and crowns. Build lays out the
 * empty parts and OnSet writes the values into them, so the parts must exist before the data
 * comes. MutilItemView.ShowMeInfo opens it and hands over the ServerPlayerView of its seat.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Shows what another player has reached.</summary>
public sealed class InfoPopUp : SVView
{
    private Dialog card = null!;
    private Portrait avatarSprite = null!;
    private Row lbLevel = null!, lbWin = null!, lbLose = null!, lbCrow = null!;

    public override void OnSet(object? data)
    {
        // Null or data of another type closes the popup before a label is touched, so no
        // half-filled card is left standing.
        if (data is not ServerPlayerView player)
        {
            OnClose();
            return;
        }
        card.Say("", Words.Plain(player.ShownName()));
        avatarSprite.Show(player.Picture());
        lbLevel.Show("Battle.Info.Level", "star", Words.Plain(player.level));
        lbWin.Show("428", "trophy", Words.Plain(player.win));
        lbLose.Show("429", "swords", Words.Plain(player.lose));
        lbCrow.Show("Battle.Info.Crowns", "crown", Words.Plain(player.crown));
    }

    [Template(InfoPrefabs.path + nameof(Scenes.ProfileOnlinePopup))]
    private static void Build(Node node) => node.Add<InfoPopUp>(view =>
    {
        view.card = Dialog.Build(node, "Battle.Menu.Info", view.OnClose);
        var place = view.card.Content.AddBox("Avatar");
        place.Height = 220;
        view.avatarSprite = place.AddPart<Portrait>().Wide(200).At(Anchor.Middle, 0, 0);
        view.lbLevel = view.card.Content.AddPart<Row>();
        view.lbWin = view.card.Content.AddPart<Row>();
        view.lbLose = view.card.Content.AddPart<Row>();
        view.lbCrow = view.card.Content.AddPart<Row>();
    });
}
