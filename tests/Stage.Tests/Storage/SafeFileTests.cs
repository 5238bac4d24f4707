/*
 * Checks file handling where something is in the way: a data folder claimed by another game, a
 * file locked by another handle, a target that cannot be written. Real handles and folders play
 * the other party.
 */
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
    public void A_file_that_stays_locked_is_waited_for_once()
    {
        var file = Path.GetTempFileName();
        using (new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            SafeFile.Read(file).ShouldBeNull();
            // Waiting would take a second each time; a machine that is held up takes it once in a while.
            Enumerable.Range(0, 5).Min(_ =>
            {
                var again = System.Diagnostics.Stopwatch.StartNew();
                SafeFile.Read(file).ShouldBeNull();
                return again.ElapsedMilliseconds;
            }).ShouldBeLessThan(500);
        }
        // The temporary file has no bytes, so an empty array means it was read, while null would
        // mean it was not. Having given up before must not stop a later read.
        SafeFile.Read(file).ShouldBe([]);
        File.Delete(file);
    }

    [Fact]
    public void What_could_not_be_written_takes_no_room()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var taken = Path.Combine(folder, "song");
        // A folder with something in it stands at the target path, so the write has to fail.
        Directory.CreateDirectory(Path.Combine(taken, "of somebody else"));

        Should.Throw<Exception>(() => SafeFile.Write(taken, new byte[1000]));
        Directory.GetFiles(folder).ShouldBeEmpty();
        Directory.Delete(folder, recursive: true);
    }
}
