using Game.App;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Onboarding;
using Game.Profile;
using Game.Tests.Ui;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.Onboarding;

public sealed class RatingTests : IDisposable
{
    private readonly ScreenStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_question_for_stars_waits_for_a_star_and_may_come_back_once()
    {
        AbtestController.Instance.listAllAbtestModel.Add(new AbTestModel { abName = nameof(ABName.AB_RATING_FLOW), focusOp = 0, listData = ["feedback"] });
        var popup = Open();
        var rate = popup.Node.FindBelow("Content")!.Parent!.FindBelow("Answers")!.Children[^1].Get<ActionButton>()!;
        rate.Button.Interactable.ShouldBeFalse();
        stage.Game.Press(popup.Node, "Star4");
        rate.Button.Interactable.ShouldBeTrue();
        popup.OnLaterClick();
        stage.Game.Seconds(1);
        (Preferences.GetText("rating"), Preferences.GetInt("NUMSONGSLATER")).ShouldBe(("LATER", PlayerDataService.Instance.GetPlayerData().PlayerSongCount + 2));

        Open().OnCloseClick();
        stage.Game.Seconds(1);
        (Preferences.GetText("rating"), SceneTree.Find<RateMessagePopup>(hidden: false)).ShouldBe(("CLOSED", null));
    }

    private RateMessagePopup Open()
    {
        SceneManager.Instance.OpenPopup(Scenes.RateMessagePopup);
        stage.Game.Until(static () => SceneTree.Find<RateMessagePopup>(hidden: false) != null, "the question");
        stage.Game.Seconds(1);
        return SceneTree.Find<RateMessagePopup>(hidden: false)!;
    }
}
