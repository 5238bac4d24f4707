using System.Text;
using Game.Core;
using Stage.Storage;

namespace Game.Tests.Core;

public sealed class SavedTextTests : IDisposable
{
    private const string KeyVariable = "GAME_TESTS_SECRETKEY";

    public SavedTextTests() => Environment.SetEnvironmentVariable(KeyVariable, "12345678");

    public void Dispose() => Environment.SetEnvironmentVariable(KeyVariable, null);

    [Fact]
    public void The_encoding_is_the_one_that_stored_files_have()
    {
        FileUtilities.EncodeData("abc").ShouldBe("YeVHjFj8atJO17kkoNejLQ==");
        FileUtilities.DecodeData("YeVHjFj8atJO17kkoNejLQ==").ShouldBe("abc");
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"coins\":3}")]
    [InlineData("3NJGwMEtXFROZ6QpTpEr4w==")]
    public void A_text_that_was_not_encoded_with_the_key_comes_back_as_it_is(string text) =>
        FileUtilities.DecodeData(text).ShouldBe(text);

    [Fact]
    public void Records_load_from_encoded_and_from_plain_files()
    {
        GenericSaveLoad.SaveObjectToFile(new Profile { coins = 7, songs = ["Đêm"] }, "deep/down/profile");
        Encoding.UTF8.GetString(FileUtilities.LoadFile("deep/down/profile")!).ShouldNotContain("coins");
        GenericSaveLoad.LoadObjectFromFile<Profile>("deep/down/profile")!.songs.ShouldBe(["Đêm"]);

        FileUtilities.SaveFile("""{ "coins": 9 }"""u8.ToArray(), "plain");
        GenericSaveLoad.LoadObjectFromFile<Profile>("plain")!.coins.ShouldBe(9);
        GenericSaveLoad.LoadObjectFromFile<Profile>("missing")!.songs.ShouldBe(["first"]);
    }

    [Fact]
    public void An_unreadable_record_is_kept_beside_the_one_that_replaces_it()
    {
        FileUtilities.SaveFile("half a rec"u8.ToArray(), "broken");
        GenericSaveLoad.LoadObjectFromFile<Profile>("broken").ShouldBeNull();
        GenericSaveLoad.SaveObjectToFile(new Profile(), "broken");

        var kept = Directory.GetFiles(AppFolders.Data, "broken.unreadable-*").ShouldHaveSingleItem();
        File.ReadAllText(kept).ShouldBe("half a rec");
    }

    [Fact]
    public void Names_longer_than_a_disk_takes_are_kept_and_kept_apart()
    {
        var title = new string('あ', 90);
        FileUtilities.SaveFile([1], $"{title}1.ogg").ShouldNotBeNull().ShouldEndWith(".ogg");
        FileUtilities.SaveFile([2], $"{title}2.ogg");
        FileUtilities.LoadFile($"{title}1.ogg").ShouldBe([1]);
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("songs/../../outside")]
    [InlineData("..\\outside")]
    public void No_name_leads_out_of_the_writable_folder(string name)
    {
        var saved = FileUtilities.SaveFile([1], name).ShouldNotBeNull();

        Path.GetFullPath(saved).ShouldStartWith(AppFolders.Data + Path.DirectorySeparatorChar);
        File.Exists(Path.Combine(AppFolders.Data, "..", "outside")).ShouldBeFalse();
        FileUtilities.LoadFile(name).ShouldBe([1]);
    }

    [Fact]
    public void Password_files_need_their_password()
    {
        FileUtilities.SaveFileWithPassword("version 3", "versions", "a password longer than sixteen bytes");

        FileUtilities.LoadFileWithPassword("versions", "a password longer than sixteen bytes").ShouldBe("version 3");
        FileUtilities.LoadFileWithPassword("versions", "another").ShouldBe(FileUtilities.LoadFileWithPassword("versions", null));
    }

    private sealed class Profile
    {
        public int coins;
        public List<string> songs = ["first"];
        public int Total => throw new InvalidOperationException("Computed properties are not stored.");
    }
}
