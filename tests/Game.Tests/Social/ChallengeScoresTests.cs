using Game.Core;
using Game.Gameplay.Scene;
using Game.Social;
using Game.Tests.Core;
using Game.Tests.Profile;
using Stage.Storage;

namespace Game.Tests.Social;

public sealed class ChallengeScoresTests : ProfileTest
{
    public override void Dispose()
    {
        FacebookManager.Instance.FBLogout();
        ParseCloudClient.Instance.serverURL = "";
        base.Dispose();
    }

    [Theory, InlineData(true, 300), InlineData(false, 900)]
    public void What_the_server_says_of_nobody_does_not_touch_the_players_best(bool hasAccount, int best)
    {
        using var server = new LocalServer(static asked => (200, asked.Contains("GetMyScore") ? """{"result":{"skilled":300}}""" : """{"code":1}"""));
        ParseCloudClient.Instance.serverURL = server.Address;
        Config.configs!.ENABLE_FACEBOOK = hasAccount;
        _ = Player;
        FacebookManager.Instance.SignedIn(new LocalAccount { id = "me", name = "Me" });
        Stage.Step = 0.00001;
        ChallengeScores.Start();
        Preferences.SetText("CHALLENGE_MYSCORE", """{"skilled":900}""");
        var isLoaded = false;
        ChallengeScores.Changed += () => isLoaded = true;
        ChallengeScores.Load();
        Stage.Until(() => isLoaded).ShouldBeTrue();
        ChallengeBestScore.Own.skilled.ShouldBe(best);
    }
}
