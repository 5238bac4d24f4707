using System.Numerics;
using Game.App;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Results;
using Game.Services;
using Game.Tests.Gameplay;
using Game.Tests.Services;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;

namespace Game.Tests.Results;

public sealed class ReviveOfferTests : IDisposable
{
    private readonly SceneRig rig = new();
    private readonly ClipScreen clip = new();
    private readonly List<bool> answers = [];

    public ReviveOfferTests() => HouseVideos.Screen = clip;

    public void Dispose()
    {
        HouseVideos.Screen = null;
        rig.Dispose();
    }

    private static ContinuePopUpAB_Apr1? Offer => SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false);

    [Theory]
    [InlineData("diamonds", true, 7)]
    [InlineData("video", true, 12)]
    [InlineData("closed video, then diamonds", true, 7)]
    [InlineData("end", false, 12)]
    [InlineData("wait", false, 12)]
    [InlineData("back", false, 12)]
    [InlineData("outside", false, 12)]
    public void Every_way_out_answers_once_and_costs_at_most_its_price(string way, bool goesOn, int left)
    {
        Open(diamonds: 12);
        switch (way)
        {
            case "diamonds":
                Offer!.ContinueGame();
                Offer?.ContinueGame();
                Offer?.FinishGame();
                break;
            case "video": Watch(true); break;
            case "closed video, then diamonds":
                Watch(false);
                rig.Seconds(8);
                answers.ShouldBeEmpty("the offer waits after a video that failed");
                Offer!.ContinueGame();
                break;
            case "end":
                rig.Seconds(1);
                rig.Press(Offer!.Node, "End");
                break;
            case "back" or "outside":
                for (var tap = 0; tap < 3; tap++)
                {
                    answers.ShouldBeEmpty();
                    if (way == "back") Offer!.OnKeyBack();
                    else TapBelowTheCard();
                    rig.Seconds(tap == 0 ? 1 : 0.05);
                }
                break;
        }
        rig.Seconds(way == "wait" ? 5 : 1);

        answers.ShouldBe([goesOn]);
        Offer.ShouldBeNull();
        PlayerDataService.Instance.GetRuby().ShouldBe(left);
        Counter.continue_count.ShouldBe(goesOn ? 1 : 0);
    }

    [Fact]
    public void Without_enough_diamonds_nothing_is_spent_and_the_offer_waits()
    {
        Open(diamonds: 9, revivesBefore: 1);
        Offer!.ContinueGame();
        rig.Seconds(10);
        (answers.Count, PlayerDataService.Instance.GetRuby()).ShouldBe((0, 9));

        PlayerDataService.Instance.AddRuby(1);
        Offer!.ContinueGame();
        (answers.Single(), PlayerDataService.Instance.GetRuby()).ShouldBe((true, 0));
    }

    private void Open(int diamonds, int revivesBefore = 0)
    {
        Counter.Clear();
        PlayerDataService.Instance.AddRuby(diamonds - PlayerDataService.Instance.GetRuby());
        SceneManager.Instance.OpenPopup(Scenes.ContinuePopupABApr1, new ProgressLose(answers.Add, revivesBefore));
        rig.Until(() => Offer != null, "the offer");
        rig.Seconds(0.7);
    }

    private void TapBelowTheCard()
    {
        var place = new Vector2(Screen.Width / 2f, Screen.Height * 0.1f);
        PointerHub.Press(0, place, (long)(Time.RealNow * 1e9));
        PointerHub.Release(0, place, (long)(Time.RealNow * 1e9));
        rig.Seconds(0.05);
    }

    private void Watch(bool toItsEnd)
    {
        Offer!.ShowVideoReward();
        rig.Until(() => clip.Close != null, "the video");
        clip.Close!(toItsEnd);
        rig.Seconds(0.5);
    }
}
