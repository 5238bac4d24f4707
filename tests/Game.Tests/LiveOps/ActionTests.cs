using Game.LiveOps;
using Game.Profile;
using Game.Tests.Profile;

namespace Game.Tests.LiveOps;

public sealed class ActionTests : ProfileTest
{
    [Theory]
    [InlineData("""{"type":"Navigate","param":{"path":"home"}}""")]
    [InlineData("""{"type":"Navigate"}""")]
    [InlineData("""{"type":"RewardNextSong"}""")]
    [InlineData("""{"type":"PlaySong","param":{"songID":"404"}}""")]
    [InlineData("""{"type":"PlayReviewSong","param":{"songID":"7"}}""")]
    [InlineData("""{"type":"OpenUrl","param":{"url":"file:///etc/passwd"}}""")]
    [InlineData("""{"type":"OpenUrl","param":{"url":"ls"}}""")]
    [InlineData("""{"param":{}}""")]
    [InlineData("{")]
    public void What_cannot_be_done_says_so_once_and_does_nothing(string json)
    {
        Catalogue(new Game.Config.ConfigSongDataItem { id = 7 });
        var (done, failed) = (0, 0);
        ActionSystem.ExecuteAction(json, () => done++, () => failed++);
        (done, failed).ShouldBe((0, 1));
    }

    [Theory]
    [InlineData("""{"type":"NAVIGATE","param":{"path":"HOME"}}""", "home")]
    [InlineData("""{"type":"Navigate","param":{"path":"DISCOVERY/ALBUM"}}""", "discover.album_all")]
    [InlineData("""{"type":"0","param":{"path":"DISCOVERY/PLAYLIST/FAVORITE"}}""", "discover.playlists_single")]
    [InlineData("""{"type":"PlaySong","param":{"songID":"7"}}""", "ap")]
    public void Actions_are_known_by_what_they_lead_to(string json, string description) =>
        ActionSystem.GenerateAction(json, ActionFrom.LOCAL_NOTIFICATION)!.GetDescription().ShouldBe(description);
}
