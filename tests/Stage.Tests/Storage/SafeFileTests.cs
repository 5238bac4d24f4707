using Stage.Storage;

namespace Stage.Tests.Storage;

public class SafeFileTests
{
    [Fact]
    public void A_data_folder_belongs_to_one_game_at_a_time()
    {
        using (new FileStream(Path.Combine(AppFolders.Data, AppFolders.ClaimFile), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
            AppFolders.TryClaim().ShouldBeFalse();
        AppFolders.TryClaim().ShouldBeTrue();
    }

    [Fact]
    public void What_could_not_be_written_takes_no_room()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var taken = Path.Combine(folder, "song");
        Directory.CreateDirectory(Path.Combine(taken, "of somebody else"));

        Should.Throw<Exception>(() => SafeFile.Write(taken, new byte[1000]));
        Directory.GetFiles(folder).ShouldBeEmpty();
        Directory.Delete(folder, recursive: true);
    }
}
