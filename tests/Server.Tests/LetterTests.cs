/*
 * Sends letters to a running server and then reads the database, to show which are refused and
 * that the kept ones hold their text unchanged.
 */
namespace Server.Tests;

public sealed class LetterTests : ServerTest
{
    [Fact]
    public async Task A_letter_is_kept_as_it_was_written_and_nobody_fills_the_box()
    {
        var token = (await Call("CreateAccount", new { name = "Anna" })).Result.GetProperty("token").GetString()!;
        (await Call("SendFeedback", new { type = "SongRequest", message = "" }, token)).Code.ShouldBe(400);
        (await Call("SendFeedback", new { type = "SongRequest", message = new string('a', 1001) }, token)).Code.ShouldBe(400);
        const string words = "More waltzes'; DROP TABLE letters; --";
        // Twenty letters of one account are taken; the twenty-first gets 403.
        for (var i = 0; i < 20; i++) (await Call("SendFeedback", new { type = "SongRequest", message = words }, token)).Code.ShouldBe(0);
        (await Call("SendFeedback", new { type = "SongRequest", message = words }, token)).Code.ShouldBe(403);
        (await Call("SendFeedback", new { type = "UserFeedback", message = "Fine." })).Code.ShouldBe(0, "no account is needed");
        // Quotes and SQL must come back as plain text, and the letter sent without a token must
        // not be among these.
        new Store(Folder).Read($"SELECT words FROM letters WHERE account != ''", static row => row.GetString(0)).ShouldBe(Enumerable.Repeat(words, 20));
    }
}
