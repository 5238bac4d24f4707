using Game.Services;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.Services;

public sealed class PassportTests : IDisposable
{
    private const string IdKey = "ZEL_ID_GENERATE_MAPPING";

    private readonly TestStage stage = new();

    public PassportTests()
    {
        Templates.Discover(typeof(ZelPassport).Assembly);
        Preferences.Delete(IdKey);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_player_without_a_service_keeps_the_id_that_was_made_here()
    {
        ZelSDK.Start();
        var first = ZelSDK.GetService<IZelPassport>()!;
        first.IsInitialized.ShouldBeTrue();
        ZelSDK.Start();

        ZelSDK.GetService<IZelPassport>().ShouldBe(first);
        first.ZEL_ID.ShouldNotBeEmpty();
        Preferences.GetText(IdKey).ShouldBe(first.ZEL_ID);
        ZelSDK.GetService<IFirebaseAnalytics>().ShouldBeNull();
    }

    /// <summary>The passport reports to an event gateway, which may never come.</summary>
    [Fact]
    public void Frames_that_wait_for_a_service_leave_nothing_to_the_collector()
    {
        ZelSDK.Start();
        stage.Frames(10);
        stage.LeastAllocated().ShouldBe(0);
    }

    [Theory]
    [InlineData("{\"data\":{\"zelId\":\"p1\"}}", "p1")]
    [InlineData("{\"data\":{\"zelId\":\"\"}}", "")]
    [InlineData("{\"data\":null}", "")]
    [InlineData("<html>", "")]
    [InlineData(null, "")]
    public void Only_an_answer_with_an_id_counts(string? answer, string saved)
    {
        var heard = new List<string>();
        var passport = stage.Scene.Add("Passport").Add<ZelPassport>(it => it.Service = new Answer(answer));
        passport.OnChanged += (id, _) => heard.Add(id);
        passport.Init();

        Preferences.GetText(IdKey).ShouldBe(saved);
        heard.ShouldBe(saved.Length > 0 ? [saved] : []);
        passport.IsInitialized.ShouldBe(saved.Length > 0);
    }

    private sealed class Answer(string? text) : IPassportService
    {
        public void Ask(string operation, string json, Action<ResponseData> onAnswer) =>
            onAnswer(text == null ? new ResponseData { error = new ErrorResponseData() } : new ResponseData { data = text });
    }
}
