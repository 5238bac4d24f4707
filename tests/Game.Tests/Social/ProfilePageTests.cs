using Game.Config;
using Game.Social;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Social;

public sealed class ProfilePageTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Accounts_are_offered_where_a_player_can_sign_in(bool hasAccounts)
    {
        using var rig = new SceneRig();
        ConfigManager.Instance.configs!.ENABLE_FACEBOOK = hasAccounts;
        var page = Templates.Create(GameConsts.ResourcesPath.PROFILE_TAB_PREFAB, SceneTree.KeptScene.Add("Canvas").Add<Canvas>().Node);
        rig.Seconds(0.1);
        page.Get<UserProfileUGUI>()!.OnPanelShown();
        foreach (var name in (string[])["Account", "Change"]) page.FindBelow(name)!.IsVisible.ShouldBe(hasAccounts);
    }
}
