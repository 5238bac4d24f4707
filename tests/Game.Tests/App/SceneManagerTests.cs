using Game.App;
using Game.Config;
using Game.Core;

namespace Game.Tests.App;

public sealed class SceneManagerTests : IDisposable
{
    private readonly NavigationStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_game_is_left_through_the_menu_layer()
    {
        stage.AddScene(nameof(Scenes.GamePlay));
        stage.AddScene(nameof(Scenes.ResultUI));
        stage.Navigation.OpenScene(Scenes.GamePlay, "a song");
        stage.Navigation.CurrentScene.ShouldNotBe(Scenes.GamePlay, "the sound of going to the game comes first");
        stage.Seconds(1);
        stage.Stack.DestroyInactiveScenes(nameof(Scenes.GamePlay));
        stage.Navigation.OpenScene(Scenes.ResultUI, "a score");
        stage.Seconds(3);

        stage.Navigation.isMenuReady.ShouldBeTrue();
        stage.Navigation.mainMenu!.currentState.ShouldBe(MainMenuState.ShowTopBar);
        (stage.Navigation.CurrentScene, stage.Navigation.BeforeScene).ShouldBe((Scenes.ResultUI, Scenes.GamePlay));
        stage.Heard.ShouldBe(["GamePlay set a song", "GamePlay show", "ResultUI set a score", "ResultUI show", "GamePlay hide"]);
    }

    [Fact]
    public void Waiting_pop_ups_show_by_rank_and_return_after_a_restart_if_nothing_of_them_was_lost()
    {
        foreach (var view in (Scenes[])[Scenes.ProfilePopup, Scenes.PasswordPopup, Scenes.ShopPopup])
            stage.AddView(view.GetName());
        stage.Navigation.RegisterPopupFlowShow(Scenes.ShopPopup, StackPopUpShowFlow.Rating, "stars");
        stage.Navigation.RegisterPopupFlowShow(Scenes.ProfilePopup, StackPopUpShowFlow.DailyRewardPopUp);
        stage.Navigation.RegisterPopupFlowShow(Scenes.PasswordPopup, StackPopUpShowFlow.DailyQuestPopup, "old");
        stage.Navigation.RegisterPopupFlowShow(Scenes.ShopPopup, StackPopUpShowFlow.DailyQuestPopup, "new");

        stage.Navigation.ShowPopUpWithFlow().ShouldBeTrue();
        stage.Seconds(1);
        stage.Heard.ShouldBe(["PasswordPopup set new"]);

        stage.Navigation.Initialize();
        SceneManager.listPopUpStack.Count.ShouldBe(2);
        stage.Navigation.ShowPopUpWithFlow().ShouldBeTrue();
        stage.Seconds(1);
        stage.Heard[^1].ShouldBe("ProfilePopup set");
        stage.Navigation.ShowPopUpWithFlow().ShouldBeFalse("the other one's data are gone");
    }

    [Fact]
    public void The_back_key_leads_from_the_choice_of_modes_to_the_social_tab()
    {
        stage.AddScene(nameof(Scenes.ModeMenu));
        stage.AddScene(nameof(Scenes.MergeSceneUI_1));
        stage.Navigation.OpenScene(Scenes.ModeMenu);
        stage.Seconds(1);
        stage.PressBack();
        stage.Seconds(1);
        stage.Heard.ShouldContain($"{nameof(Scenes.MergeSceneUI_1)} set {MergeSceneType.SOCIAL}");
    }
}
