using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.LiveOps;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.LiveOps;

public sealed class PartyTests : ProfileTest
{
    private static string Shipped(string name) => Resources.Text("live/parties/" + name)!.Replace("{year}", "2026");

    [Fact]
    public void Each_shipped_party_popup_and_reminder_is_whole_and_its_words_are_there()
    {
        FireBaseConfigManager.Instance.LoadLocal();
        foreach (var file in Directory.GetFiles(Path.Combine(Resources.Folder!, "live"), "*.json", SearchOption.AllDirectories).Select(path => path.Replace('\\', '/')))
            Config.configsFrb!.PARTY_EVENT.Concat(Config.configsFrb.INGAME_POPUP).Concat(Config.configsFrb.LOCAL_NOTI)
                .ShouldContain("live/" + string.Join("/{year}/", file.Split('/')[^2..]), "a file that nobody gets");
        foreach (var url in Config.configsFrb!.PARTY_EVENT)
        {
            var party = Party.ParseFromJSON(Shipped(Path.GetFileNameWithoutExtension(url))).ShouldNotBeNull(url);
            party.endAt.ShouldBeGreaterThan(party.startAt);
            foreach (var card in party.features.OfType<AlbumPromoFeature>())
            {
                Localization.Has(card.featureName).ShouldBeTrue(card.featureName);
                Localization.Has(card.description).ShouldBeTrue(card.description);
                ActionSystem.GenerateAction(card.buttonAction, "").ShouldBeOfType<ANavigate>().CheckParam().ShouldBeTrue();
            }
        }
    }

    [Fact]
    public void A_party_ends_without_taking_what_another_brought()
    {
        var manager = SceneTree.KeptScene.Add("Parties").Add<PartyManager>();
        manager.PostProcessParty(Shipped("winter"));
        manager.PostProcessParty(Shipped("winter").Replace("winter-2026", "longer").Replace("12-31", "12-25").Replace("aurora", "city"));
        manager.Parties.Count.ShouldBe(2);

        manager.Check(new DateTime(2026, 12, 19));
        CosmeticController.Guest.ShouldBeNull();
        manager.Check(new DateTime(2026, 12, 24));
        CosmeticController.Guest!.Theme.ShouldBe("city");
        // The next run finds both under way, and applies them again.
        manager.Parties.Clear();
        manager.PostProcessParty(Shipped("winter"));
        manager.Check(new DateTime(2026, 12, 26));
        CosmeticController.Guest.Theme.ShouldBe("aurora");
        manager.Check(new DateTime(2027, 1, 1));
        (CosmeticController.Guest, AlbumPromoFeature.Current, SOTDFeature.Current).ShouldBe((null, null, null));
    }
}
