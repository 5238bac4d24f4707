using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.Tests.App;

/// <summary>What fills the screen fades; only small cards may grow.</summary>
public sealed class WholeScreenViewTests
{
    [Fact]
    public void A_reward_comes_and_goes_in_its_full_size()
    {
        using var rig = new SceneRig();
        SceneManager.Instance.OpenPopup(Scenes.CongratBadgePopup, new CongratBadgePopupData([new ConfigBadgeItem { name = "Badge" }]));
        var reward = SceneTree.Find<CongratBadgePopup>()!;
        ShouldStayWhole();
        reward.OnButtonClaim();
        ShouldStayWhole();
        SceneTree.Find<CongratBadgePopup>(hidden: false).ShouldBeNull();

        void ShouldStayWhole()
        {
            for (var i = 0; i < 10; i++)
            {
                rig.Seconds(0.05);
                if (reward.IsAlive()) reward.Node.LocalScale.ShouldBe(Vector2.One);
            }
        }
    }

    [Fact]
    public void A_page_over_the_map_opens_in_its_full_size()
    {
        using var rig = new SceneRig();
        SV_Root.Instance.LoadPopup(OwnMusicPage.Name);
        for (var i = 0; i < 10; i++)
        {
            rig.Seconds(0.05);
            SceneTree.FindNode(OwnMusicPage.Name)!.LocalScale.ShouldBe(Vector2.One);
        }
    }
}
