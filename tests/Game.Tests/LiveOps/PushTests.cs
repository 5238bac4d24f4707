using Game.LiveOps;
using Game.Tests.App;
using Game.Tests.Profile;
using Stage.Storage;

namespace Game.Tests.LiveOps;

public sealed class PushTests : ProfileTest
{
    [Fact]
    public void A_device_is_registered_once_and_again_only_after_a_failure()
    {
        using var server = new SlowServer();
        Environment.SetEnvironmentVariable("GAME_TESTS_PUSHURL", server.Address);
        Preferences.SetText("PushedFCMToken", "");
        PushMessageService.Start();
        WaitFor(() => server.Asked.Count == 1);
        Stage.Frames(20);
        Preferences.GetText("PushedFCMToken").ShouldBeEmpty();

        server.Content = static _ => [];
        PushMessageService.Start();
        WaitFor(static () => Preferences.GetText("PushedFCMToken") == PushMessageService.GetToken);
        PushMessageService.Start();
        Stage.Frames(20);
        server.Asked.ShouldBe(["/user", "/user"]);
        Player.Push_id.ShouldBe(PushMessageService.GetToken);
    }

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("GAME_TESTS_PUSHURL", null);
        base.Dispose();
    }
}
