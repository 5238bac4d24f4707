using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>Thanks those whose work the game stands on.</summary>
public sealed class SpecialThankPopup : SVView
{
    [Template(InfoPrefabs.path + nameof(SpecialThankPopup))]
    private static void Build(Node node) => node.Add<SpecialThankPopup>(view =>
    {
        var card = Dialog.Build(node, "Settings.SpecialThanks", view.OnClose).Say("Thanks.Text");
        card.Content.AddPart<Row>().Show("Thanks.Music", "music", second: "Thanks.Music.Who");
        card.Content.AddPart<Row>().Show("Thanks.Sounds", "sound", second: "Thanks.Sounds.Who");
        card.Content.AddPart<Row>().Show("Thanks.Letters", "edit", second: "Thanks.Letters.Who");
        card.Answer("Thanks.Close", view.OnClose, ButtonLook.Primary);
    });
}
