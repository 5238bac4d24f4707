using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Services;
using Game.Social;
using Game.Tests.Core;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Social;

public sealed class WorldRankingTests : ProfileTest
{
    public override void Dispose()
    {
        FacebookManager.Instance.FBLogout();
        ParseCloudClient.Instance.serverURL = "";
        OwnServer.Start = null;
        OwnServer.Reset();
        base.Dispose();
    }

    [Fact]
    public void Who_stands_in_the_list_has_no_second_row_at_its_foot_whichever_answer_comes_first()
    {
        using var server = Serve();
        var panel = Open();
        panel.Get<UGUI_Leaderboard>()!.RefreshData();

        var list = panel.GetBelow<RecyclingList>()!;
        Stage.Until(() => list.Count == 1).ShouldBeTrue();
        Stage.Frames(10);
        panel.GetBelow<OwnRank>()!.Node.Children[0].IsOn.ShouldBeFalse();
    }

    [Fact]
    public void Friends_whom_the_server_did_not_tell_of_are_not_taken_for_none()
    {
        using var server = Serve();
        var panel = Open();
        panel.GetBelow<Segments>()!.Choose(2);
        Stage.Until(() => panel.GetBelow<EmptyState>()!.Node.GetAllBelow<Label>().Exists(static label => label.Text == Localization.Get("Kit.NoConnection"))).ShouldBeTrue();
    }

    private static LocalServer Serve()
    {
        var server = new LocalServer(static asked =>
        {
            if (!asked.Contains("spin-off")) return (200, asked.Contains("Login") ? """{"result":{"result_code":1,"data":{"index_update":1}}}""" : """{"code":1}""");
            if (!asked.Contains("firebaseId")) Thread.Sleep(100);
            return (200, """{"body":[{"firebaseId":"me","name":"Me","rank":1}]}""");
        });
        ParseCloudClient.Instance.serverURL = server.Address;
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
        return server;
    }

    private Node Open()
    {
        // Frames fly by here, and the server answers in its own time.
        Stage.Step = 0.00001;
        Templates.Discover(typeof(UGUI_Leaderboard).Assembly);
        Config.configs!.ENABLE_FACEBOOK = true;
        _ = Player;
        FacebookManager.Instance.SignedIn(new LocalAccount { id = "me", name = "Me" });
        PlayerSignIn.Start();
        var canvas = Stage.Scene.Add("Canvas");
        canvas.Add<Canvas>();
        return Templates.Create(GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB, canvas);
    }
}
