using Game.Services;

namespace Game.Tests.Services;

public sealed class FileStoreTests : IDisposable
{
    private readonly KitStage kit = new();

    public void Dispose() => kit.Dispose();

    [Fact]
    public void What_was_saved_is_read_at_once_and_is_on_disk_when_the_program_ends()
    {
        GDKFileUtils.Save("../../A", "1");
        GDKFileUtils.Save("A", "2");
        GDKFileUtils.Load("A").ShouldBe("2");
        GDKFileUtils.Shutdown();

        File.ReadAllText(Path.Combine(GDKFileUtils.basePath, "A")).ShouldBe("2");
        GDKFileUtils.writePendingCount.ShouldBe(0);
    }

    [Fact]
    public void A_file_that_cannot_be_written_neither_holds_up_the_others_nor_is_forgotten()
    {
        var tooLong = new string('B', 300);
        GDKFileUtils.Save(tooLong, "b");
        GDKFileUtils.Save("C", "c");
        GDKFileUtils.Shutdown();

        File.ReadAllText(Path.Combine(GDKFileUtils.basePath, "C")).ShouldBe("c");
        GDKFileUtils.Load(tooLong).ShouldBe("b");
    }

    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("{\"reward\":{\"successTotal\":3}}", 3, 0)]
    [InlineData("{\"reward\":{\"successTotal\":3},\"interstitial\":7}", 0, 0)]
    [InlineData("{\"reward\":{\"succ", 0, 0)]
    public void A_record_keeps_its_defaults_for_what_its_file_lacks_and_all_of_them_for_a_broken_file(string text, int rewarded, int pages)
    {
        GDKFileUtils.Save("AdsData", text, immediately: true);
        var data = new AdsData().LoadJsonFromFile();
        (data.reward.successTotal, data.interstitial.successTotal).ShouldBe((rewarded, pages));
    }
}
