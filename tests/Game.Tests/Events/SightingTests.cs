using Game.Analytics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Events;

public sealed class SightingTests
{
    [Fact]
    public void A_row_that_is_scrolled_into_view_is_reported_once_until_its_screen_closes()
    {
        using var stage = new TestStage();
        var sent = 0;
        void Note(string name, IReadOnlyDictionary<string, object?> values) => sent += name == "seen" ? 1 : 0;
        AnalyticsHelper.Sent += Note;
        var canvas = SceneTree.KeptScene.Add("Canvas");
        canvas.Add<Canvas>();
        var view = canvas.AddBox("View").Place(Anchor.Bottom, 0, 0, 400, 400);
        var row = canvas.AddBox("Row").Place(Anchor.Bottom, 0, 900, 100, 100);
        row.With<SendEventImp>(it => (it.evt, it.targetRect, it.targetReactive) = ("seen", view, view.Node));
        stage.Frames(3);
        sent.ShouldBe(0);
        row.Place(Anchor.Bottom, 0, 100, 100, 100);
        stage.Frames(3);
        sent.ShouldBe(1);
        view.Node.IsOn = false;
        view.Node.IsOn = true;
        stage.Frames(3);
        sent.ShouldBe(2);
        AnalyticsHelper.Sent -= Note;
    }
}
