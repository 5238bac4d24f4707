using Game.App;
using Game.Core;
using Game.Kit;
using Game.Services;
using Game.Social;
using Game.Tests.Core;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.Social;

/// <summary>A player of 70 coins, version 4 of their profile, signs in.</summary>
public class CloudLoginTests : ProfileTest
{
    private MeetResult? result;

    public CloudLoginTests()
    {
        Templates.Discover(typeof(CloudLogin).Assembly);
        Config.configs!.ENABLE_FACEBOOK = true;
        _ = Player;
        FacebookManager.Instance.SignedIn(new LocalAccount { id = "me", name = "Me" });
        (Player.Coin, Player.index_update, Player.FacebookId) = (70, 4, "me");
        Preferences.SetText("cloud_copy_of_game", "laptop");
    }

    public override void Dispose()
    {
        FacebookManager.Instance.FBLogout();
        ParseCloudClient.Instance.serverURL = "";
        base.Dispose();
    }

    [Theory]
    [InlineData("""{"index_update":9,"coin":70,"device_id":"d","facebook_id":"me"}""", false, 9)]
    // The answer to the last upload was lost.
    [InlineData("""{"index_update":5,"coin":3,"device_id":"d","facebook_id":"me","device_sync_name":"laptop"}""", false, 5)]
    [InlineData("""{"index_update":5,"coin":3,"device_id":"d","facebook_id":"me","device_sync_name":"tower"}""", true, 4)]
    [InlineData("""{"index_update":9,"coin":3,"device_id":"d","facebook_id":"somebody else"}""", false, 4)]
    public void Only_copies_that_disagree_need_a_choice(string copy, bool isAsked, int version)
    {
        using var server = Serve(_ => $$$"""{"result":{"result_code":2,"data":{{{copy}}}}}""");
        CloudLogin.MeetServer(answer => result = answer);
        WaitFor(() => result != null || IsAsking);
        (IsAsking, Player.index_update, Player.Coin).ShouldBe((isAsked, version, 70));
    }

    [Fact]
    public void Another_account_of_this_machine_keeps_its_copy()
    {
        using var server = Serve(static _ => """{"result":{"result_code":2,"data":{"index_update":5,"coin":3,"device_id":"d","facebook_id":"ben","device_sync_name":"laptop"}}}""");
        FacebookManager.Instance.SignedIn(new LocalAccount { id = "ben", name = "Ben" });
        CloudLogin.MeetServer(answer => result = answer);
        WaitFor(() => result != null || IsAsking);
        IsAsking.ShouldBeTrue();
        server.Asked.Single(static asked => asked.Contains("Login")).ShouldContain("""index_update\":-1""");
    }

    [Fact]
    public void A_new_passphrase_whose_answer_was_lost_locks_nobody_out()
    {
        using var server = Serve(static asked => asked.Contains("ShareAccount") ? "<html>" : """{"result":{"id":"me","name":"Me","is_shared":true,"token":"new"}}""");
        var told = "nothing yet";
        FacebookManager.Instance.Share("correct horse", error => told = error);
        WaitFor(() => told != "nothing yet");
        (told, ParseCloudClient.AccountToken).ShouldBe((null, "new"));
    }

    [Theory, InlineData("null"), InlineData("{\"isSignedIn\":true,\"acc"), InlineData("")]
    public void A_damaged_list_of_accounts_locks_nobody_out(string damaged)
    {
        LocalAccounts.Load().Current()!.id.ShouldBe("me");
        File.WriteAllText(Path.Combine(AppFolders.Data, "accounts.json"), damaged);
        LocalAccounts.Load().Current()!.id.ShouldBe("me");
        if (OperatingSystem.IsWindows()) return;
        foreach (var file in Directory.GetFiles(AppFolders.Data, "accounts.json*")) File.GetUnixFileMode(file).ShouldBe(UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    [Theory]
    [InlineData("""{"result":{"data":[]}}""", """{"result":{"result_code":1}}""", true)]
    [InlineData("""{"result":{"data":[]}}""", """{"code":403,"error":"It belongs to another player"}""", false)]
    [InlineData("""{"result":{"data":[{"type":"platform","facebook_id":"somebody else","name":"Ben"}]}}""", """{"result":{"result_code":1}}""", false)]
    public void An_account_of_the_platform_is_linked_only_when_it_is_free(string known, string linked, bool isLinked)
    {
        using var server = Serve(asked => asked.Contains("CheckLinkedAccount2") ? known : asked.Contains("LinkAccount") ? linked : """{"result":{"result_code":1,"data":{"index_update":5}}}""");
        OutsideServices.SignIn = new Platform();
        var told = 0;
        MessageBus.Instance.Subscribe(MessageBusType.LinkAccountChanged, _ => told++);
        AccountLinking.Link();
        WaitFor(() => told == 1);
        Player.LinkedAccounts!.ContainsKey("platform").ShouldBe(isLinked);
        OutsideServices.SignIn = null;
    }

    private sealed class Platform : IPlatformSignIn
    {
        public string Name => "the platform";

        public string Type => "platform";

        public void SignIn(Action<(string Id, string Name)?> done) => done(("77", "Me"));
    }

    [Theory]
    [InlineData(true, 3), InlineData(false, 70)]
    public void The_copy_that_gives_way_stays_in_a_file(bool takesServer, int coins)
    {
        using var server = Serve(asked => asked.Contains("UpdateUserData")
            ? """{"result":{"result_code":1,"data":{"index_update":10}}}"""
            : """{"result":{"result_code":2,"data":{"index_update":9,"coin":3,"device_id":"d","facebook_id":"me"}}}""");
        CloudLogin.MeetServer(answer => result = answer);
        WaitFor(() => IsAsking);
        var question = SV_Root.Instance.top!.Node.Get<NewConflictDataPopup>()!;
        if (takesServer) question.OnYesBtnTap();
        else question.OnUsingLocaldata();
        question.OnYesBtnTap();
        Stage.Frames(20);

        (result, Player.Coin, FacebookManager.Instance.IsLogin()).ShouldBe((MeetResult.Met, coins, true));
        var kept = Directory.GetFiles(AppFolders.Data, FileName + ".kept-*").ShouldHaveSingleItem();
        FileUtilities.DecodeData(File.ReadAllText(kept)).ShouldContain(takesServer ? "\"coin\":70" : "\"coin\":3");
        if (takesServer) return;
        WaitFor(() => Player.index_update == 10);
        server.Asked.Single(static asked => asked.Contains("UpdateUserData")).ShouldContain("""index_update\":9""");
    }

    [Fact]
    public void Who_chooses_neither_copy_holds_up_nothing_that_waits_for_an_account()
    {
        using var server = Serve(static _ => """{"result":{"result_code":2,"data":{"index_update":9,"coin":3,"device_id":"d","facebook_id":"me"}}}""");
        PlayerSignIn.Start();
        bool? isKnown = null;
        PlayerSignIn.Meet(known => isKnown = known);
        WaitFor(() => IsAsking);
        SV_Root.Instance.top!.Node.Get<NewConflictDataPopup>()!.OnKeyBack();
        WaitFor(() => isKnown == false);
        FacebookManager.Instance.IsLogin().ShouldBeFalse();

        isKnown = null;
        PlayerSignIn.Meet(known => isKnown = known);
        isKnown.ShouldBe(false, "nobody is asked twice in a run");
        PlayerSignIn.Start();
        PlayerSignIn.Meet(known => isKnown = known);
        WaitFor(() => IsAsking);
        FacebookManager.Instance.UserID.ShouldBe("me", "the account waits for the answer");

        // Otherwise it would wait on in the tests that follow.
        isKnown = null;
        SV_Root.Instance.top!.Node.Get<NewConflictDataPopup>()!.OnKeyBack();
        WaitFor(() => isKnown == false);
    }

    [Fact]
    public void Nobody_is_signed_in_behind_the_back_of_a_player_who_gives_up()
    {
        using var mayAnswer = new ManualResetEventSlim();
        using var server = Serve(_ =>
        {
            mayAnswer.Wait(TimeSpan.FromSeconds(10));
            return """{"result":{"id":"other","name":"Other"}}""";
        });
        CallbackFromFacebook? answer = null;
        FacebookManager.Instance.FBLogin(end => answer = end);
        WaitFor(static () => SV_Root.Instance.IsOpen(AccountChooser.Name));
        var chooser = SV_Root.Instance.top!.Node.Get<AccountChooser>()!;
        chooser.Node.GetAllBelow<ActionButton>()[^1].Button.Tap();
        chooser.OnKeyBack();
        mayAnswer.Set();
        WaitFor(() => answer != null && FacebookManager.Instance.UserID == "other");
        answer!.result_code.ShouldBe(CallbackFromFacebook.SignedIn);
    }

    [Fact]
    public void The_servers_balances_are_brought_into_bounds()
    {
        using var server = Serve(static _ => """{"result":{"result_code":100,"data":{"index_update":5,"level":0,"ruby":-5,"coin":8}}}""");
        CloudLogin.MeetServer(answer => result = answer);
        WaitFor(() => result == MeetResult.Met);
        (Player.Level, Player.Ruby, Player.Coin).ShouldBe((1, 0, 8));
    }

    [Fact]
    public void What_comes_too_late_changes_nothing()
    {
        using var mayAnswer = new ManualResetEventSlim();
        using var server = Serve(_ =>
        {
            mayAnswer.Wait(TimeSpan.FromSeconds(10));
            return """{"result":{"result_code":100,"data":{"index_update":5,"coin":8}}}""";
        });
        var answers = 0;
        CloudLogin.MeetServer(answer => (result, answers) = (answer, answers + 1));
        Stage.Frames(31 * 20);
        result.ShouldBe(MeetResult.Failed);
        mayAnswer.Set();
        for (var i = 0; i < 40; i++)
        {
            Thread.Sleep(5);
            Stage.Frames();
        }
        (answers, Player.Coin, Player.index_update).ShouldBe((1, 70, 4));
    }

    private static bool IsAsking => SV_Root.Instance.IsOpen(nameof(Scenes.NewConflictDataPopup));

    private static LocalServer Serve(Func<string, string> reply)
    {
        var server = new LocalServer(asked => (200, asked.Contains("MyFriends") ? """{"code":1}""" : reply(asked)));
        ParseCloudClient.Instance.serverURL = server.Address;
        return server;
    }
}
