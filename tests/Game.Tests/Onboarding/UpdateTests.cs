using Game.App;
using Game.Config;
using Game.Core;
using Game.Onboarding;
using Stage.Storage;

namespace Game.Tests.Onboarding;

public sealed class UpdateTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly RequireUpdateConfig config = new();

    public UpdateTests()
    {
        Preferences.DeleteAll();
        ConfigManager.Reset();
        ConfigManager.Instance.configsFrb = new GameConfigFirebase { requireUpdateConfig = config };
        MessageBus.Instance.Initialize();
        RequireUpdatePopupHandler.Start();
    }

    public void Dispose()
    {
        FirstScreen.Forget();
        stage.Dispose();
    }

    [Theory]
    [InlineData("1.0.4", null, true)]
    [InlineData("1.0.3", null, false)]
    [InlineData("1.0.10", null, true)]
    [InlineData("0.99.99", null, false)]
    [InlineData("nonsense", null, false)]
    [InlineData("", "1.0.3", true)]
    [InlineData(null, "1.0", false)]
    public void Old_versions_have_to_update(string? forced, string? exactly, bool isForced)
    {
        config.forceVersion = forced;
        if (exactly != null) config.forceSpecificVersions.Add(exactly);
        RequireUpdatePopupHandler.IsForceUpdate.ShouldBe(isForced);
    }

    [Fact]
    public void An_update_is_offered_as_often_as_was_decided_and_the_next_one_afresh()
    {
        (config.optionalVersion, config.maxShow, config.showPerSession, config.showPerDay) = ("2.0.0", 1, 2, 2);
        RequireUpdatePopupHandler.Start();
        RequireUpdatePopupHandler.IsOptionalUpdate.ShouldBeTrue();
        RequireUpdatePopupHandler.StoreCheckedOptionalUpdateVersion();
        RequireUpdatePopupHandler.IsOptionalUpdate.ShouldBeFalse();
        RequireUpdatePopupHandler.Start();
        RequireUpdatePopupHandler.IsOptionalUpdate.ShouldBeFalse();

        config.optionalVersion = "2.1.0";
        MessageBus.Annouce(MessageBusType.RemoteConfigFetched);
        stage.Frames(2);
        RequireUpdatePopupHandler.IsOptionalUpdate.ShouldBeTrue();
    }
}
